/*
 * Opens offers from the tray by the name of their picture, and checks a purchase against what its
 * window showed. BuyAsShown needs the offer's window open: it reads goods and price, takes
 * Belongings from the servers' player, buys, goes home and takes them again. Picture names are the
 * key on both sides, so a gain can be looked up among the sprites that were on show.
 */
extern alias servers;
using System.Globalization;
using System.Text.RegularExpressions;
using servers::Kettlehelm.Servers.Game;
using ServerArtifacts = servers::Kettlehelm.Servers.Game.ArtifactState;
using ServerPlayer = servers::Kettlehelm.Servers.Game.Player;

namespace Kettlehelm.Journeys;

// The windows of gift packs.
public abstract partial class Journey
{
    const string GemPicture = "icon_resource_gem";

    protected void OpenGift(ConfSell offer) => OpenOffer(offer.mainIcon);

    /// <summary>
    /// There must be a calendar gift today, or this throws.
    /// </summary>
    protected void OpenCalendar() => OpenOffer(ConfSell.Get(ActivityModel.Instance.todayCalendarGiftInfo!.sn)!.mainIcon);

    /// <param name="picture">Its icon in the tray of offers.</param>
    protected void OpenOffer(string picture)
    {
        Tap("Button_Offers");
        // A new login folds the tray again.
        WhileItRuns(() => Tap(Target.Of<Image>(image => image.Name == "Icon" && image.Sprite?.Name == picture)));
    }

    /// <summary>Pays what a button asks, goes home, and holds what the servers have booked against what was shown.</summary>
    /// <param name="goods">The part of the window that shows what the button sells.</param>
    protected void BuyAsShown(Target button, Target goods)
    {
        See(goods);
        // Pictures, words and price are read before the tap, because going home leaves the window
        // that shows them.
        var display = goods.Find()[0].SceneObject;
        var pictures = display.GetComponentsBelow<Image>().Select(static image => image.Sprite?.Name ?? "").ToHashSet();
        var words = string.Join('\n', display.GetComponentsBelow<Text>().Select(static text => text.Words));
        var numbers = Number().Matches(words).Select(static number => Parse(number.Value)).ToHashSet();
        var price = Read(button);
        var before = Booked(Belongings);
        // A price in digits alone is paid in gems, so it is taken off beforehand: with 800 gems, a
        // price of 500 and 60 gems in the pack, 300 becomes 360 and the gain reads 60.
        before[GemPicture] -= price.All(char.IsAsciiDigit) ? int.Parse(price, CultureInfo.InvariantCulture) : 0;

        Tap(button);
        if (price.Contains('$'))
            PayAtCheckout();
        See("Window_SummonBoxGetReward");
        GoHome();

        var gains = Booked(Belongings)
            .Select(thing => KeyValuePair.Create(thing.Key, thing.Value - before.GetValueOrDefault(thing.Key)))
            .Where(static thing => thing.Value != 0)
            .ToDictionary();
        // Without a gain the loop below would check nothing and pass.
        Assert.NotEmpty(gains);
        foreach (var (picture, amount) in gains)
        {
            Assert.True(picture == GemPicture || pictures.Contains(picture) || IsNamed(picture), $"{picture} came unseen.");
            // A single piece needs no number. A loss fails here, as the numbers read carry no
            // sign.
            Assert.True(amount == 1 || numbers.Contains(amount), $"{amount} of {picture} came, but it read: {words}");
        }
        // The other way round: an item, hero or troop on show must have come. Resource pictures
        // don't match the pattern, so they may show without a gain.
        Assert.DoesNotContain(pictures, picture => Thing().IsMatch(picture) && !gains.ContainsKey(picture));

        // Small cells write 2400 as 2.4K, or 2,4K.
        static long Parse(string number) =>
            (long)(decimal.Parse(number.TrimEnd('K').Replace(',', '.'), CultureInfo.InvariantCulture) * (number.EndsWith('K') ? 1000 : 1));

        bool IsNamed(string picture) => ConfHero.array.Exists(hero => hero.icon == picture && words.Contains(TextOf(hero.name)));
    }

    /// <summary>How many the player has of everything, by its picture.</summary>
    static Dictionary<string, long> Belongings(ServerPlayer player)
    {
        var belongings = player
            .Get<ItemState>()
            .Records.ToDictionary(static item => ConfItem.Get(item.sn)!.icon, static item => (long)item.count);
        IEnumerable<string> cards =
        [
            .. player.Get<HeroState>().Records.Select(static hero => ConfHero.Get(hero.confId)!.icon),
            .. player.Get<TroopState>().Records.Select(static troop => ConfTroops.Get(troop.confId)!.card),
            .. player.Get<ServerArtifacts>().Records.Select(static artifact => ConfArtifacts.Get(artifact.confId)!.itemIcon),
        ];
        // Cards have no count of their own, so each record counts as one: two records with the
        // same picture make 2.
        foreach (var (picture, count) in cards.CountBy(static picture => picture))
            belongings[picture] = count;
        belongings[GemPicture] = player.Human.diamond;
        belongings["icon_resource_food"] = player.Human.food;
        belongings["icon_resource_iron"] = player.Human.iron;
        belongings["icon_resource_ore"] = player.Human.ore;
        return belongings;
    }

    [GeneratedRegex(@"\d+([.,]\d+)?K?")]
    private static partial Regex Number();

    [GeneratedRegex(@"^(icon_item|hero_icon|troop)_\d+$")]
    private static partial Regex Thing();
}
