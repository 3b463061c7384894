namespace Kettlehelm.Servers.Game;

/// <summary>
/// The tarot: each day the player lays rewards of their choice on the cards, has them shuffled, and turns one for every key.
/// The windows draw the cards anew when an answer comes, so the new state always goes before it.
/// </summary>
sealed class Tarot : Domain
{
    const int Done = 0;
    const int Refused = 1;
    const int FaceDown = 0;

    static readonly Activity Rounds = new(FirstKey: 100_000, Time.Week);

    public Tarot()
    {
        On<CSActivityTarotSelectPool>(
            (player, request) => player.Send(new SCActivityTarotSelectPool { ret = Choose(player, request.selectSns) ? Done : Refused })
        );
        On<CSActivityTarotStart>((player, _) => player.Send(new SCActivityTarotStart { ret = Shuffle(player) ? Done : Refused }));
        On<CSActivityTarotOpen>((player, _) => player.Send(Turn(player)));
    }

    public override void Enter(Player player)
    {
        if (TarotDeck.IsEmpty)
            return;
        var day = TarotState.Of(player);
        var now = player.World.Now;
        player.Send(
            new SCActivityTarotInit
            {
                tarot = day.Cards,
                tarotConf = TarotDeck.Describe(Rounds.KeyAt(now), Rounds.At(now)),
                selectSns = day.Cards.selectSns.Count == 0 && TarotDeck.Allows(day.LastChoice) ? day.LastChoice : [],
                adCdTime = day.NextAdvert,
            }
        );
    }

    /// <summary>A new week's tarot takes the place of the last one, which isn't closed: a player may be choosing.</summary>
    public override void NewDay(Player player) => Enter(player);

    /// <summary>Whether an advert would bring a key now.</summary>
    public static bool OffersAdvert(Player player) =>
        TarotState.Of(player) is var day && day.Cards.broadCount < TarotDeck.Adverts && day.NextAdvert <= player.World.Now;

    /// <summary>Gives the keys that gems and adverts have earned.</summary>
    public static void Count(Player player, Deeds done)
    {
        if (TarotDeck.IsEmpty)
            return;
        if (done.Deed == Deed.GemsGained)
        {
            TarotState.Of(player).Cards.dayGainDiamond += done.Amount;
            Show(player);
        }
        else if (done is { Deed: Deed.AdvertWatched, Parameter: Adverts.TarotKey } && OffersAdvert(player))
        {
            var day = TarotState.Of(player);
            day.Cards.broadCount++;
            day.NextAdvert = player.World.Now + TarotDeck.AdvertPause;
            Show(player);
        }
    }

    static bool Choose(Player player, List<int> choice)
    {
        var day = TarotState.Of(player);
        if (day.Cards.isStart != 0 || !TarotDeck.Allows(choice))
            return false;
        day.Cards.selectSns = day.LastChoice = choice;
        Show(player);
        return true;
    }

    static bool Shuffle(Player player)
    {
        var cards = TarotState.Of(player).Cards;
        if (cards.isStart != 0 || cards.selectSns.Count == 0)
            return false;
        cards.isStart = 1;
        cards.openSns = cards.selectSns.ConvertAll(_ => FaceDown);
        Show(player);
        return true;
    }

    /// <summary>No reward lies under a card before it is turned: each turn draws by the chances that the player is shown.</summary>
    static SCActivityTarotOpen Turn(Player player)
    {
        var cards = TarotState.Of(player).Cards;
        var hidden = ConfTarotReward.array.FindAll(row => cards.selectSns.Contains(row.sn) && !cards.openSns.Contains(row.sn));
        if (cards.isStart == 0 || cards.gainKeys <= 0 || Dice.Pick(hidden, row => row.weight) is not { } drawn)
            return new() { ret = Refused };
        var place = Dice.Pick([.. cards.openSns.Index()], card => card.Item == FaceDown ? 1 : 0).Index;
        cards.openSns[place] = drawn.sn;
        cards.useFlopCount++;
        var reward = Rewards.Of(drawn.bonusType, drawn.bonusSn, drawn.bonusAmount);
        Rewards.Grant(player, reward, RewardSource.Other);
        Show(player);
        return new()
        {
            ret = Done,
            dropInfo = reward,
            openSn = drawn.sn,
            pos = place + 1,
        };
    }

    /// <summary>Counts the keys at hand as the client does, and sends the state.</summary>
    static void Show(Player player)
    {
        var day = TarotState.Of(player);
        var cards = day.Cards;
        cards.gainKeys = TarotDeck.KeysFor(cards.dayGainDiamond) + cards.broadCount - cards.useFlopCount;
        player.Send(new SCActivityTarotUpdate { tarot = cards, adCdTime = day.NextAdvert });
    }
}
