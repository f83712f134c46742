// Starts the gallery with its showpieces and makes Run's result the exit code.
return Tricks.Program.Run(args, Tricks.Gallery.Showpieces.ByName);
