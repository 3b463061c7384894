/// <summary>
/// Pins the numbers that XRandom draws from given seeds, so that any change to its sequence shows.
/// Each test makes its own generator, because every draw moves the state on.
/// </summary>
public class XRandomTests
{
    /// <summary>
    /// The seeds -1 and 4294967295 agree in their lower 32 bits yet give different numbers, so the
    /// upper bits count.
    /// </summary>
    [Theory]
    [InlineData(0L, -1155484576, -723955400, 1033096058)]
    [InlineData(42L, -1170105035, 234785527, -1360544799)]
    [InlineData(-1L, 1155099827)]
    [InlineData(4294967295L, 730361011)]
    public void A_seed_gives_its_numbers(long seed, params int[] numbers)
    {
        var random = new XRandom(seed);

        Assert.Equal(numbers, numbers.Select(_ => random.nextInt()));
    }

    [Theory]
    [InlineData(42L, 10, 0, 3, 8, 4, 0)]
    [InlineData(42L, 100, 30, 63, 48, 84, 70)]
    [InlineData(0L, 16, 11, 13, 3, 9, 10)]
    [InlineData(0L, 1073741825, 516548029)]
    public void Bounded_draws_follow_the_seed(long seed, int bound, params int[] numbers)
    {
        var random = new XRandom(seed);

        Assert.Equal(numbers, numbers.Select(_ => random.nextInt(bound)));
    }

    [Fact]
    public void Rejected_values_have_used_up_their_draws()
    {
        var random = new XRandom(0);
        // The first two draws, halved to 31 bits, are 1569741360 and 1785505948, both too large
        // for this bound. The third gives 516548029, so the next number is the fourth.
        random.nextInt(1073741825);

        Assert.Equal(-1690734402, random.nextInt());
    }

    [Theory]
    [InlineData(0)]
    [InlineData(-5)]
    public void A_bad_bound_draws_nothing(int bound)
    {
        var random = new XRandom(42);

        // The bound is checked before drawing, so the seed's first number is still to come.
        Assert.Equal("bound must be positive", Assert.Throws<ArgumentException>(() => random.nextInt(bound)).Message);
        Assert.Equal(-1170105035, random.nextInt());
    }
}
