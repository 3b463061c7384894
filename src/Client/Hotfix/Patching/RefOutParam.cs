namespace Orvex;

/// <summary>Carries a <c>ref</c> or <c>out</c> argument of a patched method to the patch and its new value back.</summary>
public abstract class RefOutParam
{
    internal abstract object? Boxed { get; set; }
}

/// <inheritdoc/>
public sealed class RefOutParam<T>(T value) : RefOutParam
{
    /// <summary>What the caller passed; what it finds in its variable after the call.</summary>
    public T value = value;

    internal override object? Boxed
    {
        get => value;
        set => this.value = (T)value!;
    }
}
