/*
 * Guards the keys under which the parts of a player are stored. Reflection collects every class of
 * the game's assembly that carries SavedAs, and the keys must match the list in Keys exactly, so a
 * key that is renamed, missing, doubled or new fails the test.
 */
using System.Reflection;
using Kettlehelm.Servers.Game;

namespace Kettlehelm.Servers.Tests;

public class SavedStateTests
{
    /// <summary>Players' data lies under these keys: a class may change its name, but a key that changes loses what is stored.</summary>
    const string Keys = """
        AdvertState AllianceRecord Announcements ArenaState ArtifactBag AvatarShopVisit BattleState BeginnerBook BlockList Boosts BoxBook
        CalendarBook CampaignState Census ChapterBook ChatSeat ClockLead CustomPackageBook DispatchBoard EventBook GiftBagShelf
        GiftBook GuideChoice HeroBag History HomeState InvitationState ItemBag LetterBook Mailbox Membership MineBoard MineCrews
        MineField MineFight MineLog MineState MissionBook OpenTalk Opinion Orders PassBook Plans PlayerRecord RaceBoard RaceState
        RaidPlan Rescue RewardHistory SignInState SummonState TarotDay TeamBook TitanHunt TitanHunter TowerBlessings TowerBoard TowerResults
        TroopBag UsedCodes Vip WarBook WarGround Warrior WorkshopState
        """;

    [Fact]
    public void Every_part_of_a_player_keeps_the_key_under_which_it_is_stored()
    {
        var saved = typeof(Entity)
            .Assembly.GetTypes()
            .Select(type => (type.Name, type.GetCustomAttribute<SavedAsAttribute>()?.Key))
            .Where(part => part.Key != null)
            .ToList();

        // The found keys are sorted by character code, independent of culture, so a new key has to
        // go into Keys at its place in that order. Splitting at null means at any white space,
        // line breaks included, and the cast picks the overload.
        Assert.Equal(
            Keys.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries),
            saved.Select(part => part.Key).Order(StringComparer.Ordinal)
        );
        // The class name is free to differ from the key but has to end with State.
        Assert.All(saved, part => Assert.EndsWith("State", part.Name));
    }

    /// <summary>
    /// The test class itself serves as a type without the attribute.
    /// </summary>
    [Fact]
    public void A_class_without_a_key_is_refused() => Assert.Throws<InvalidOperationException>(SavedAsAttribute.KeyOf<SavedStateTests>);
}
