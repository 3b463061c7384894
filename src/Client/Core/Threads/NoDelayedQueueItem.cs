/// <summary>A callback that waits for the main thread's next frame.</summary>
public readonly record struct NoDelayedQueueItem(Action<object?> action, object? param);
