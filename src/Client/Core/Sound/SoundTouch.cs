/// <summary>How one stroke of a sound differs from the others: nobody wants to hear the very same blow sixty times.</summary>
/// <param name="Speed">2 is an octave higher.</param>
/// <param name="Pan">-1 left to 1 right.</param>
public readonly record struct SoundTouch(float Speed, float Volume, float Pan)
{
    public static readonly SoundTouch Plain = new(1, 1, 0);
}
