/*
 * Gives an existing player high numbers, long texts and a broad stock of heroes, troops,
 * artifacts, items, buildings and mail. Make is the way in, and its order counts: FieldTeam
 * chooses from what the three Raise methods have added, and takes the team's budget from the level
 * that is set at the start. The levels of the player and the stronghold are capped by the last row
 * of their tables. JoinAlliance also changes alliances, which other players share.
 */
namespace Kettlehelm.Servers.Game;

/// <summary>
/// Makes a player what a month would make of them: they have something of every kind, fully grown and half way, and every name, number
/// and list is as long as a player can make it.
/// </summary>
static class Veteran
{
    const int Level = 40;
    const int StrongholdLevel = 20;
    const int Medals = 12_345;
    const int Plenty = 100_000;
    const int ItemsOfEach = 12_345;

    // The widest letters, as many as each name may have. Two players who meet still have different names.
    const string Name = "WWWWWWWWWWWWWW";
    const string OtherName = "WWWWWWWWWWWWWM";
    const string TeamName = "WWWWWWWWWWWW";

    /// <summary>So many of an element are fully grown.</summary>
    const int Champions = 2;

    /// <summary>One letter of so many holds a gift.</summary>
    const int LettersToGift = 5;

    /// <summary>For the alliances that stand first: the veteran's own, one with a single long word, and one with accents.</summary>
    static readonly string[] AllianceNames = ["WWWWWWWWWWWWWWWW", "Donaudampfschiff", "Ölmühle & Été"];

    static readonly string LongWord = new('M', 60);

    static readonly string[] Letters = ["letter_welcome", "letter_company", "letter_pass", "letter_sample", "letter_gm"];

    public static void Make(Player player)
    {
        var human = player.Human;
        human.level = Math.Min(Level, ConfHuman.array.Max(row => row.sn));
        human.medal = Medals;
        // Parity decides: player 8 gets Name, player 7 gets OtherName.
        human.name = player.Id % 2 == 0 ? Name : OtherName;
        foreach (var resource in new[] { GameResourceID.GEM, GameResourceID.FOOD, GameResourceID.IRON, GameResourceID.ORE })
            human.Change(resource, Plenty);
        ConfItem.array.ForEach(item => player.Get<ItemState>().Add(item.sn, ItemsOfEach));
        RaiseHeroes(player);
        RaiseTroops(player);
        RaiseArtifacts(player);
        FieldTeam(player);
        Build(player);
        FillMailbox(player);
        JoinAlliance(player);
    }

    static void RaiseHeroes(Player player)
    {
        foreach (var element in ConfHero.array.Where(row => !row.IsExpCard).GroupBy(row => row.relation))
        {
            // The kinds with the most stars get their top rank and skill level. The next loop adds
            // one hero for each star count, so a kind can be added twice, once fully and once half
            // grown.
            foreach (var row in element.OrderByDescending(row => row.star).Take(Champions))
                Add(row, row.maxTitle, row.skillMaxLv);
            // Spreads the ranks over 1 to maxTitle: place 2 and relation 3 with a maxTitle of 4
            // give 1 + 5 % 4 = 2.
            foreach (var (place, row) in element.DistinctBy(row => row.star).Index())
                Add(row, 1 + (place + row.relation) % row.maxTitle, row.skillMaxLv / 2);
        }

        void Add(ConfHero row, int rank, int skillLevel)
        {
            if (player.Get<HeroState>().Add(row.sn) is not { } hero)
                return;
            HeroState.Raise(hero, int.MaxValue, rank);
            // Half of a skillMaxLv of 1 is 0 in whole numbers, hence the lower bound.
            hero.skillLevel = Math.Max(1, skillLevel);
            Talents.LearnAll(hero);
        }
    }

    static void RaiseTroops(Player player)
    {
        // Taking relation off the top level makes elements differ: maxLevel 30 and relation 2 give
        // 28. Kinds with a single level are left out, and nothing is set when Add returns null.
        foreach (var row in ConfTroops.array.Where(row => row.maxLevel > 1))
            player.Get<TroopState>().Add(row.sn)?.level = row.maxLevel - row.relation;
    }

    static void RaiseArtifacts(Player player)
    {
        foreach (var row in ConfArtifacts.array.Where(row => !row.IsExpCard))
        {
            if (player.Get<ArtifactState>().Add(row.sn) is not { } artifact)
                continue;
            artifact.level = Math.Max(artifact.level, row.maxLevel - row.relation);
            // Ranks run from 0 to maxEvolve. The added 1 also keeps the divisor above 0 for kinds
            // whose maxEvolve is 0.
            artifact.rank = row.relation % (row.maxEvolve + 1);
        }
    }

    /// <summary>The strongest heroes that the player can lead, with the best that these can carry.</summary>
    static void FieldTeam(Player player)
    {
        var team = player.Get<TeamState>().Find(Teams.FirstTeam)!;
        team.teamName = TeamName;
        team.items.Clear();
        var room = ConfHuman.Get(player.Human.level)!.teamCost;
        foreach (var hero in player.Get<HeroState>().Records.OrderByDescending(HeroPower.Of))
        {
            var kind = ConfHero.Get(hero.confId)!;
            var cost = HeroRules.TeamCost(kind, hero.rank);
            // Goes on after a hero who does not fit, since a weaker one may be cheaper: with room
            // for 10 and costs of 6, 5 and 4 in different elements, the first and the third are
            // taken.
            if (team.items.Count == WardenTeams.Places || cost > room || team.items.Exists(slot => ElementOf(slot) == kind.relation))
                continue;
            room -= cost;
            // The team has one hero per element, so choosing by element never puts the same troop
            // or artifact into two places.
            var troops = player.Get<TroopState>().Records.FindAll(troop => ConfTroops.Get(troop.confId)!.relation == kind.relation);
            var artifacts = player
                .Get<ArtifactState>()
                .Records.FindAll(artifact =>
                    ConfArtifacts.Get(artifact.confId) is var row && row!.relation == kind.relation && row.star <= kind.star
                );
            team.items.Add(
                new DTeamItem
                {
                    positionId = team.items.Count + 1,
                    heroId = hero.id,
                    troopId = troops.MaxBy(troop => troop.level)?.id ?? 0,
                    equipmentId = artifacts.MaxBy(artifact => artifact.level)?.id ?? 0,
                }
            );
        }

        int ElementOf(DTeamItem slot) => ConfHero.Get(player.Get<HeroState>().Find(slot.heroId)!.confId)!.relation;
    }

    static void Build(Player player)
    {
        Buildings.Grant(player, (int)eBuildingType.Stronghold, Math.Min(StrongholdLevel, ConfStrongholdLimit.array.Max(row => row.sn)));
        // The bounds leave out the stronghold, which has just been granted, as well as
        // AdvancedMine and whatever has a higher value.
        foreach (
            var kind in Enum.GetValues<eBuildingType>().Where(kind => kind is > eBuildingType.Stronghold and < eBuildingType.AdvancedMine)
        )
            Buildings.Grant(player, (int)kind, 1);
    }

    static void FillMailbox(Player player)
    {
        // Tops up from the mails already there to the limit, so a full mailbox gets none. Letters
        // has five entries and every fifth index holds a gift, so gifts fall on letter_welcome;
        // changing either number alone spreads them over other letters.
        for (var i = player.Get<MailState>().Mails.Count; i < Limits.Mails; i++)
        {
            var letter = Letters[i % Letters.Length];
            MailState.Deliver(player, letter + "_title", letter + "_text", new DDropInfo { diamond = i % LettersToGift == 0 ? Plenty : 0 });
        }
    }

    static void JoinAlliance(Player player)
    {
        var alliances = Population.Alliances(player.World).ToList();
        // Zip stops at the shorter list, so at most three alliances are renamed, and that happens
        // even when the player cannot join.
        foreach (var (alliance, name) in alliances.Zip(AllianceNames))
            alliance.Record.Settings.name = name;
        // With no alliance at all, or any reason from WhyNot, the description and notice stay as
        // they were.
        if (alliances is not [var home, ..] || Alliances.WhyNot(player, home) != 0)
            return;
        home.Record.Settings.description = $"Rindfleischetikettierungsgesetz? {LongWord}";
        home.Record.Settings.leagueNotice = $"<b>Tonight: {LongWord} & Überlandstraßenmeisterei! {LongWord}";
        Alliances.Add(player, home, AllianceState.Plain);
    }
}
