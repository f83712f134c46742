Console.WriteLine("Thirteen Tricks");
