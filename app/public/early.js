// The first date that a new process writes costs it some 30 ms. It does so here, while the app itself is on its way.
new Intl.DateTimeFormat('en').format(0)
