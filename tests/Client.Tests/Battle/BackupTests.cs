/*
 * Checks how BattleBackup keeps a player's last battle and how it is sent again when the server
 * asks for it. A test saves a record or writes the file by hand, then reads it back or passes an
 * SCNeedPushBattleMsg to Receive and counts the messages in Sent. The file name carries the
 * player's ID, with a shared "BattleLog" to fall back on, so PlayerModel.Instance.ID decides which
 * battle is found. The last test is about the price of a revival instead.
 */
using msg;
using Orvex.Engine;

public class BackupTests : GameTest
{
    /// <summary>
    /// One click is enough for a battle to count as having moves. Tests share this object, so none
    /// may change it.
    /// </summary>
    static readonly DBattleResultWave Played = new() { events = [new() { eventType = BattleEventType.ClickMatch, @params = [1, 2] }] };

    public BackupTests() => Listen(MsgDef.CSBattleResult, MsgDef.CSUseBattleEnergy);

    [Fact]
    public void A_record_comes_back_as_it_was_written_with_the_same_fields_set()
    {
        // These values are easily lost on the way through text: a field set to zero, a long beyond
        // what a double holds exactly, and a letter outside ASCII.
        var record = new DBattleResult
        {
            token = "a",
            seed = 0,
            bossStartHp = long.MaxValue,
            waves = [Played],
            opponentInfo = new() { name = "Åda" },
        };

        BattleBackup.SaveBattleDataLocal(record);
        var written = BytesOf(record);
        // Emptying the live list after the save shows that Read gives the state at the time of
        // saving; a record that shared this list would come back without its wave.
        record.waves.Clear();

        Assert.Equal(written, BytesOf(BattleBackup.Read()!));
    }

    [Fact]
    public void What_the_disk_has_no_room_for_can_still_be_sent()
    {
        // A directory with the name of the player's file makes the write fail, so Read can only
        // answer from memory.
        var obstacle = Directory.CreateDirectory(Path.Combine(Folders.Data, $"BattleLog_{PlayerModel.Instance.ID}"));
        BattleBackup.SaveBattleDataLocal(new() { token = "won" });
        Assert.Equal("won", BattleBackup.Read()?.token);

        obstacle.Delete();
        // Once the name is free, Flush writes the battle that was held back, without a second
        // save.
        BattleBackup.Flush();
        Assert.Contains("won", File.ReadAllText(obstacle.FullName));
        BattleBackup.SaveBattleDataLocal(new() { token = "next" });
        Assert.Equal("next", BattleBackup.Read()?.token);
    }

    [Fact]
    public void Each_player_finds_the_own_battle_also_one_from_when_all_shared_a_file()
    {
        File.WriteAllText(Path.Combine(Folders.Data, "BattleLog"), "{\"token\":\"shared\",\"waves\":[]}");
        BattleBackup.SaveBattleDataLocal(new() { token = "first" });
        Assert.Equal("first", BattleBackup.Read()?.token);

        // The next ID has no file of its own, so Read falls back to the shared one. Saving then
        // goes under the new ID and leaves the first player's battle alone.
        PlayerModel.Instance.ID++;
        Assert.Equal("shared", BattleBackup.Read()?.token);
        BattleBackup.SaveBattleDataLocal(new() { token = "second" });

        PlayerModel.Instance.ID--;
        Assert.Equal("first", BattleBackup.Read()?.token);
    }

    /// <summary>
    /// A request without a token takes whatever battle is stored, and a different token sends
    /// nothing. The energy message needs moves: the second row sends its result alone.
    /// </summary>
    [Theory]
    [InlineData("stored", true, 1, 1)]
    [InlineData(null, false, 0, 1)]
    [InlineData("other", true, 0, 0)]
    public void The_server_gets_the_stored_battle_that_it_asks_for(string? token, bool hasMoves, int energies, int results)
    {
        BattleBackup.SaveBattleDataLocal(new() { token = "stored", waves = hasMoves ? [Played] : [] });

        Receive(new SCNeedPushBattleMsg { battleToken = token });

        Assert.Equal((energies, results), (Sent<CSUseBattleEnergy>().Count, Sent<CSBattleResult>().Count));
    }

    [Theory]
    [InlineData("")]
    [InlineData("{\"token\":\"a\",\"wav")]
    [InlineData("{\"token\":\"a\",\"waves\":null}")]
    public void A_broken_file_sends_nothing(string text)
    {
        // The request below names no token and would send a readable battle, so an empty list
        // means that this text was turned down.
        File.WriteAllText(Path.Combine(Folders.Data, "BattleLog"), text);

        Receive(new SCNeedPushBattleMsg());

        Assert.Empty(Sent<CSBattleResult>());
    }

    [Fact]
    public void Only_the_first_answer_to_a_result_counts()
    {
        // Two different levels tell which of the answers took effect.
        var (first, second) = (ConfLevelInfo.array[0].sn, ConfLevelInfo.array[1].sn);
        BattleBackup.SaveBattleDataLocal(new() { token = "a" });
        Receive(new SCNeedPushBattleMsg());

        foreach (var level in new[] { first, second })
            Receive(
                new SCBattleResult
                {
                    result = true,
                    battleType = BattleType.STAGE_LEVEL,
                    targetId = level,
                    win = true,
                }
            );

        Assert.Equal((true, false), (WorldMapModel.Instance.IsPassLevel(first), WorldMapModel.Instance.IsPassLevel(second)));
    }

    /// <summary>
    /// The first price of the list is the one offered. An empty text gives no price, and Show then
    /// answers false.
    /// </summary>
    [Theory]
    [InlineData("75,150", 75)]
    [InlineData("", null)]
    public void A_revival_is_offered_only_with_a_price(string prices, int? first)
    {
        ConfConstants.Get("BATTLE_RELIVE_COST")!.value = prices;

        Assert.Equal((first, first != null), (RevivalOffer.Price, RevivalOffer.Show(static () => { })));
    }

    /// <summary>
    /// Comparing the serialized bytes covers the whole record at once, with its nested messages and
    /// lists.
    /// </summary>
    static byte[] BytesOf(DBattleResult record)
    {
        using var stream = new MemoryStream();
        ProtoBuf.Serializer.Serialize(stream, record);
        return stream.ToArray();
    }
}
