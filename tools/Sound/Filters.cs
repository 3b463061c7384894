namespace Kettlehelm.Sound;

/// <summary>A filter that keeps what lies below, above or around a frequency.</summary>
struct StateFilter
{
    float low;
    float band;

    /// <summary>Feeds one sample; the frequency may change with each.</summary>
    public (float Low, float Band, float High) Next(float input, float frequency, float resonance = .7f)
    {
        // Two steps a sample keep it stable up to high frequencies.
        var step = 2 * MathF.Sin(MathF.PI * Math.Min(frequency, Recording.Rate * .24f) / (Recording.Rate * 2));
        var high = 0f;
        for (var i = 0; i < 2; i++)
        {
            low += step * band;
            high = input - low - band / resonance;
            band += step * high;
        }
        return (low, band, high);
    }
}
