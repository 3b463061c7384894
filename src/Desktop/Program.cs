Console.WriteLine("Kettlehelm");
