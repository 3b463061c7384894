using System.Text.Json;
using Microsoft.Extensions.Logging;
using ProtoBuf;

namespace Kettlehelm.Servers.Game;

/// <summary>
/// Gifts for a code, and for binding a social account. The codes lie in the data folder's file "gift-codes.json",
/// each with the key of its drop: {"LANTERN": 501}.
/// </summary>
sealed class GiftCodes : Domain
{
    const int Unknown = 1;
    const int Used = 2;

    /// <summary>What the file holds at first. The game's settings give this code away.</summary>
    const string FirstCodes = """{"KETTLE": 516}""";

    readonly string file;
    readonly ILogger log;

    public GiftCodes(string dataFolder, ILogger log)
    {
        this.log = log;
        file = Path.Combine(dataFolder, "gift-codes.json");
        if (!File.Exists(file))
            File.WriteAllText(file, FirstCodes);
        On<CSUseGiftCode>(
            (player, request) =>
            {
                var answer = new SCUseGiftCode();
                Use(player, request.giftcode, answer);
                player.Send(answer);
            }
        );
        On<CSObtainFacebookReward>(
            (player, _) =>
            {
                var record = player.Get<HistoryState>().Record;
                var isDue = !record.facebookReward;
                if (isDue)
                    player.Human.diamond += ConfConstants.Int("SIGN_FACEBOOK_REWARD_NUMBER");
                record.facebookReward = true;
                // The settings read the record when they hear this.
                player.SendAfterUpdates(new SCObtainFacebookReward { result = isDue });
            }
        );
    }

    void Use(Player player, string code, SCUseGiftCode answer)
    {
        var used = player.Get<GiftCodeState>().Codes;
        if (!Read().TryGetValue(code, out var drop))
            answer.errorCode = Unknown;
        else if (used.Contains(code))
            answer.errorCode = Used;
        else if (ConfDrops.Get(drop) == null)
        {
            // An empty gift would use the code up, also when the file has been mended.
            log.LogError("the gift code {Code} names drop {Drop}, which doesn't exist", code, drop);
            answer.errorCode = Unknown;
        }
        else
        {
            used.Add(code);
            answer.rewards = Rewards.RollAndGrant(player, drop, RewardSource.Other);
        }
    }

    /// <summary>Each time anew, so that codes can be added while the servers run. A file with a slip in it holds none.</summary>
    Dictionary<string, int> Read()
    {
        try
        {
            return File.Exists(file) ? JsonSerializer.Deserialize<Dictionary<string, int>>(File.ReadAllBytes(file)) ?? [] : [];
        }
        catch (JsonException e)
        {
            log.LogError("the gift codes can't be read: {Slip}", e.Message);
            return [];
        }
    }

    [ProtoContract]
    [SavedAs("UsedCodes")]
    sealed class GiftCodeState
    {
        [ProtoMember(1)]
        public List<string> Codes { get; } = [];
    }
}
