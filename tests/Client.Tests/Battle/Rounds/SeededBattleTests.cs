/// <summary>Random battles of all types. KETTLEHELM_BATTLES=10000 plays that many; KETTLEHELM_BATTLE=7 begins with the seventh.</summary>
public class SeededBattleTests : ShippedContentTest
{
    [Fact]
    public void Every_battle_ends_once_and_is_the_same_when_it_is_replayed()
    {
        var faults = new List<string>();
        // The second argument of Range is a count, not an end: with 7 and 200 the battles 7 to 206
        // are played.
        foreach (var number in Enumerable.Range(Setting("KETTLEHELM_BATTLE", 0), Setting("KETTLEHELM_BATTLES", 200)))
        {
            // The exception is caught for each battle, so one failure does not hide those that
            // follow. Every fourth battle is played with a view attached, the others without.
            var fault = Record.Exception(() => Assert.Null(BattleReplay.Check(Play(number, isWatched: number % 4 == 0))));
            // A logged error counts as a fault even if nothing was thrown, and it is preferred to
            // the exception's message.
            if ((TakeErrors().FirstOrDefault() ?? fault?.Message) is { } text)
                faults.Add($"Battle {number}: {text}");
        }
        Assert.True(faults.Count == 0, $"{faults.Count} failed:\n{string.Join('\n', faults.Take(20))}");
    }

    [Theory]
    [InlineData(1)]
    [InlineData(12)]
    public void A_replay_may_be_watched_at_any_frame_rate(int ticksPerFrame)
    {
        for (var number = 0; number < 10; number++)
        {
            var replay = new BattleReplay(Play(number, isWatched: false), BlindView.Screen());
            while (!replay.IsOver)
                replay.Advance(ticksPerFrame);

            Assert.Null(replay.Finish());
        }
    }

    [Fact]
    public void A_replay_tells_where_it_departs()
    {
        var played = Play(1, isWatched: false);
        // Without the first input the replay must run differently from the record.
        played.Record.waves[0].events.RemoveAt(0);

        Assert.StartsWith("Entry ", BattleReplay.Check(played));
    }

    /// <summary>
    /// A variable that is missing or no number gives the usual value.
    /// </summary>
    static int Setting(string name, int usual) => int.TryParse(Environment.GetEnvironmentVariable(name), out var value) ? value : usual;

    /// <summary>
    /// The number seeds one Random that makes both the start and the player's choices, so a
    /// reported number is enough to repeat its battle. The old battle is destroyed before the new
    /// start is taken, and SoFar is read before another battle replaces this one.
    /// </summary>
    static PlayedBattle Play(int number, bool isWatched)
    {
        var chance = new Random(number);
        var line = new NotingLine();
        var start = Starts.Any(chance);
        Assert.Null(StartCheck.FaultOf(start));
        BattleManager.Instance.OnDestroy();
        BattleServerModel.Instance.Take(start, line: line);
        BattleManager.Instance.OpenByHand(isWatched ? BlindView.Screen() : null);
        new WildPlayer(chance, line).PlayToTheEnd();
        return PlayedBattle.SoFar();
    }
}
