/// <summary>What a tap on a reward explains, be it in a mail, an offer or a box.</summary>
public static class RewardTips
{
    /// <summary>A tip beside the cell, or the window of a hero, troop or artifact as it is received.</summary>
    /// <param name="kind">A <see cref="BonusType"/>, or 101 for experience.</param>
    public static void Show(int kind, int key, int count, Vector3 cell, PageTipType page = PageTipType.Common)
    {
        // A kind without a case shows nothing, and neither does one whose guard finds no row: a
        // hero with an unknown key matches no other case. Experience is matched by its resource
        // id, which stands here in the place of a kind.
        switch (kind)
        {
            case BonusType.Resource when ConfGameResource.Get(key) is { } resource:
                Show(resource, cell);
                break;
            case BonusType.Item:
                ShowItem(key, count, cell, page);
                break;
            case BonusType.Hero when ConfHero.Get(key) != null:
                // Level 1 and rank 1, the hero as it is received; ShowOffered passes the highest
                // values instead.
                ShowHero(key, 1, 1, OpenHeroInfoType.FromBattleResult);
                break;
            case BonusType.Troop when ConfTroops.Get(key) != null:
                ShowTroop(key, 1, OpenTroopInfoType.FromBattleResult);
                break;
            case BonusType.Artifact when ConfArtifacts.Get(key) != null:
                ShowArtifact(key);
                break;
            case BonusType.Avatar:
                TipManager.HeadItemTips(key, new(cell.X, cell.Y + 0.4f));
                break;
            case GameResourceID.EXP:
                TipManager.ShowCommonTip(
                    TextOf("ui_tips_title_Experience"),
                    TextOf("ui_tips_content_Experience"),
                    new(cell.X, cell.Y - 0.7f)
                );
                break;
        }
    }

    /// <summary>The same for an offer, which shows a hero or troop as it can become.</summary>
    public static void ShowOffered(int kind, int key, int count, Vector3 cell)
    {
        // The level is the last entry of titleLv, so that array must not be empty: with 20, 40, 60
        // the window opens at level 60. A hero or troop without a row goes on to the last branch,
        // where the guards in Show end it quietly.
        if (kind == BonusType.Hero && ConfHero.Get(key) is { } hero)
            ShowHero(key, hero.titleLv[^1], hero.maxTitle, OpenHeroInfoType.FromSummonNormal);
        else if (kind == BonusType.Troop && ConfTroops.Get(key) is { } troop)
            ShowTroop(key, troop.maxLevel, OpenTroopInfoType.FromSummon);
        else if (kind == BonusType.Avatar)
            TipManager.HeadItemTips(key, new(cell.X, cell.Y));
        else
            Show(kind, key, count, cell);
    }

    /// <summary>
    /// The text comes from the help row that the resource names in tipsId; without such a row no
    /// tip appears.
    /// </summary>
    public static void Show(ConfGameResource resource, Vector3 cell)
    {
        if (ConfUiHelp.Get(resource.tipsId) is { } help)
            TipManager.ShowCommonTip(TextOf(help.title), TextOf(help.content), new(cell.X + 0.2f, cell.Y + 0.9f));
    }

    /// <summary>
    /// The tip needs an ItemData, so one is built from the row's key and the count just for this
    /// call.
    /// </summary>
    public static void ShowItem(int sn, int count, Vector3 cell, PageTipType page)
    {
        var item = new ItemData();
        item.InitDataBySn(sn, count);
        TipManager.ShowItemTip(item, new(cell.X, cell.Y - 0.4f), 0, false, page);
    }

    /// <summary>
    /// Builds a HeroData for the window alone. The callers in this class look the row up first; a
    /// new caller should do the same.
    /// </summary>
    public static void ShowHero(int sn, int level, int rank, OpenHeroInfoType type)
    {
        var hero = new HeroData();
        hero.InitDataBySn(sn, level, rank);
        Window_HeroInfoScript.Open(hero, type);
    }

    public static void ShowTroop(int sn, int level, OpenTroopInfoType type)
    {
        var troop = new TroopData();
        troop.InitDataByListID(sn, level);
        Window_TroopInfoScript.Open(troop, type);
    }

    /// <summary>
    /// Reached only through Show, whose guard has found the artifact's row.
    /// </summary>
    static void ShowArtifact(int sn)
    {
        var artifact = new ArtifactData();
        artifact.SetArtifactDataBySn(sn, 0);
        Window_ArtifactInfoScript.Open(new(ArtifactInfoType.AIT_One, artifact));
    }
}
