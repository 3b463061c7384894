/// <summary>Where the program that reads a table file hears what is wrong with it.</summary>
public sealed record TableLog(Action<string> Info, Action<string> Warning, Action<string> Error);
