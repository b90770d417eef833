/** The settings' groups for the adhan, notifications and reminder sounds. */
