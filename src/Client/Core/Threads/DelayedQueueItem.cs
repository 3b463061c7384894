/// <summary>A callback that waits until the game clock reaches its time.</summary>
public readonly record struct DelayedQueueItem(double time, Action<object?> action, object? param);
