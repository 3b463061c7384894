Console.WriteLine("slots");
