/// <summary>
/// The generator behind every chance of a battle: a 48-bit linear congruential generator with the drand48 constants.
/// The same seed gives the same numbers on every machine. One thread at a time.
/// </summary>
public class XRandom
{
    const long multiplier = 0x5DEECE66D;
    const long addend = 0xB;
    const long mask = (1L << 48) - 1;
    const double DOUBLE_UNIT = 1.0 / (1L << 53);
    const string BadBound = "bound must be positive";

    static long _seedUniquifier = 8682522807148012;

    long seed;
    double nextNextGaussian;
    bool haveNextNextGaussian;

    public XRandom()
        : this(NextUniquifier() ^ nanoTime()) { }

    public XRandom(long seed)
    {
        this.seed = initialScramble(seed);
    }

    public static long initialScramble(long seed) => (seed ^ multiplier) & mask;

    public void setSeed(long seed)
    {
        lock (this)
        {
            this.seed = initialScramble(seed);
            haveNextNextGaussian = false;
        }
    }

    /// <summary>Any 32-bit number, negative ones included.</summary>
    public int nextInt() => next(32);

    /// <summary>A number from 0 to bound - 1.</summary>
    public int nextInt(int bound)
    {
        if (bound <= 0)
            throw new ArgumentException(BadBound);
        var r = next(31);
        var m = bound - 1;
        if ((bound & m) == 0)
            return (int)((long)bound * r >> 31);
        // Values in the last, incomplete block of `bound` would favour small results.
        for (var u = r; unchecked(u - (r = u % bound) + m) < 0; u = next(31)) { }

        return r;
    }

    public long nextLong() => ((long)next(32) << 32) + next(32);

    public bool nextBoolean() => next(1) != 0;

    public float nextFloat() => next(24) / (float)(1 << 24);

    public double nextDouble() => (((long)next(26) << 27) + next(27)) * DOUBLE_UNIT;

    /// <summary>A normally distributed number with mean 0 and deviation 1.</summary>
    public double nextGaussian()
    {
        lock (this)
        {
            if (haveNextNextGaussian)
            {
                haveNextNextGaussian = false;
                return nextNextGaussian;
            }
            double x;
            double y;
            double square;
            do
            {
                x = 2 * nextDouble() - 1;
                y = 2 * nextDouble() - 1;
                square = x * x + y * y;
            } while (square >= 1 || square == 0);

            var factor = Math.Sqrt(-2 * Math.Log(square) / square);
            nextNextGaussian = y * factor;
            haveNextNextGaussian = true;
            return x * factor;
        }
    }

    public void nextBytes(byte[] bytes)
    {
        for (var i = 0; i < bytes.Length; )
        {
            for (int value = nextInt(), n = Math.Min(bytes.Length - i, 4); n-- > 0; value >>= 8)
                bytes[i++] = (byte)value;
        }
    }

    /// <summary>Shifts right and fills with zeros from the top.</summary>
    public static long move_fill_0(long value, int bits) => bits <= 0 ? value : value >>> bits;

    protected int next(int bits)
    {
        seed = unchecked(seed * multiplier + addend) & mask;
        return (int)(seed >>> (48 - bits));
    }

    static long NextUniquifier() => _seedUniquifier = unchecked(_seedUniquifier * 181783497276652981);

    static long nanoTime() => DeviceClock.UtcNow.Ticks * 100;
}
