return Tricks.GameProgram.Run(args, Tricks.Gallery.Showpieces.Names, Tricks.Gallery.Showpieces.Load);
