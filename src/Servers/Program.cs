Console.WriteLine("Kettlehelm servers");
