/*
 * Both channels run through two filters in series that weight the sound like the ear; the squared
 * outputs of left and right are summed per frame, then averaged over 0.4 s windows that start
 * every 0.1 s. Below five seconds the loudest window is the result, otherwise an average of
 * windows that pass two gates. The input must hold left and right in turn.
 */
namespace Kettlehelm.Sound;

/// <summary>How loud people hear a sound, in LUFS: weighted like the ear, measured over 0.4 s.</summary>
public static class Loudness
{
    const int Window = Recording.Rate * 2 / 5;
    const int Hop = Recording.Rate / 10;
    const float Gate = -70;

    /// <summary>
    /// Carries its last two inputs and outputs from call to call, so each channel needs fresh
    /// filters and a copy would go its own way.
    /// </summary>
    struct Biquad(double b0, double b1, double b2, double a1, double a2)
    {
        double x1;
        double x2;
        double y1;
        double y2;

        public double Next(double x)
        {
            var y = b0 * x + b1 * x1 + b2 * x2 - a1 * y1 - a2 * y2;
            x2 = x1;
            x1 = x;
            y2 = y1;
            y1 = y;
            return y;
        }
    }

    /// <summary>Short sounds count by their loudest moment, long ones on average.</summary>
    public static float Of(ReadOnlySpan<float> samples)
    {
        var power = new double[samples.Length / 2];
        for (var side = 0; side < 2; side++)
        {
            var head = new Biquad(1.53512485958697, -2.69169618940638, 1.19839281085285, -1.69065929318241, .73248077421585);
            var floor = new Biquad(1, -2, 1, -1.99004745483398, .99007225036621);
            for (var i = 0; i < power.Length; i++)
            {
                var value = floor.Next(head.Next(samples[i * 2 + side]));
                power[i] += value * value;
            }
        }
        List<double> moments = [];
        // A sound shorter than the window still gives one moment, divided by the full window: 0.1
        // s counts a quarter of its power.
        for (var start = 0; start == 0 || start + Window <= power.Length; start += Hop)
        {
            double sum = 0;
            for (var i = start; i < Math.Min(start + Window, power.Length); i++)
                sum += power[i];
            moments.Add(sum / Window);
        }
        if (power.Length < Recording.Rate * 5)
            return InDecibels(moments.Max());
        var heard = moments.Where(moment => InDecibels(moment) > Gate).ToList();
        var average = heard.Average();
        // A tenth of the average power is 10 dB below it, so pauses don't pull the result down.
        return InDecibels(heard.Where(moment => moment > average * .1).Average());
    }

    /// <summary>
    /// The tiny addend keeps silence finite, at about -120.7.
    /// </summary>
    static float InDecibels(double power) => (float)(-.691 + 10 * Math.Log10(power + 1e-12));
}
