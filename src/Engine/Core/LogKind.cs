namespace Orvex.Engine;

/// <summary>The five kinds of log lines, from the harmless to the worst.</summary>
public enum LogKind { Info, Warning, Error, Assert, Exception }
