/*
 * Lets the player pick artifacts to be used up and shows the result before anything is sent.
 * ArtifactTraining works out experience and levels from the artifact and the chosen cards;
 * Preview, WhyEnough and initUI each build a fresh one. Send passes on the ids, and the
 * SCEquipmentLevelUp answer leads to the result window.
 */
using Orvex.Net;

/// <summary>An artifact takes in others. Each card that is chosen shows at once what it would bring.</summary>
public class Window_ArtifactLevelUpScript : ArtifactGrowthWindow
{
    const string OrderKey = "saveArtifactListTypeName1";

    LevelPreview preview = null!;
    ArtifactGains gains = null!;
    SortMenu sortMenu = null!;
    /// <summary>
    /// True from bindingData until the first initUI ends, so only the first fill jumps to the end
    /// of the list.
    /// </summary>
    bool isFirst;

    protected override string WarningTitle => "artifact_level_up";

    protected override int PricePerCard => Artifact.ConfArtifactsUpLevel?.cardIron ?? 0;

    protected override ArtifactState State => ArtifactState.AS_LevelUp;

    /// <summary>
    /// One such card is enough to warn. Low stars don't spare a card with a Rank of 1, but an
    /// experience card never counts.
    /// </summary>
    protected override string? PreciousWarning =>
        chosen.Exists(static card => card.ConfArtifacts is { IsExpCard: false } row && (row.star >= RareStars || card.Rank > 0))
            ? TextOf("level_up_high_rarity_artifact_desc_001")
            : null;

    /// <summary>
    /// The level's reason comes before the number of cards: when both hold, the player reads
    /// UI_Window_HeroLevelUp_15.
    /// </summary>
    protected override string? WhyEnough =>
        new ArtifactTraining(Artifact, chosen).NeededThere == 0 ? TextOf("UI_Window_HeroLevelUp_15")
        : chosen.Count >= MostCards ? TextOf("select_artifact_max_desc_001")
        : null;

    protected override void bindingData()
    {
        base.bindingData();
        preview = Bind<LevelPreview>("Rect_Info/Level");
        gains = Bind<ArtifactGains>("Rect_Info/Gains");
        sortMenu = Bind<SortMenu>("Sort");
        sortMenu.Init<ArtifactSortType>(order =>
        {
            CommonUtil.SetArtifactSortType(OrderKey, order);
            list.Show(Candidates(), keepPlace: true);
        });
        isFirst = true;
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        WhileOpen.Add(ApplicationCMD.SCEquipmentLevelUp, answer =>
            Celebrate(((SCEquipmentLevelUp)answer!).upgradeEquip!, WindowType.Window_ArtifactLevelUpResult)
        );
    }

    protected override void initUI()
    {
        base.initUI();
        preview.Begin(Artifact.Level, Artifact.Exp, new ArtifactTraining(Artifact, []).NeededNow);
        // The weakest are last, and they are the ones to use up.
        if (isFirst)
            list.GoToEnd();
        isFirst = false;
    }

    protected override List<ArtifactData> Candidates()
    {
        var order = CommonUtil.GetArtifactSortType(OrderKey);
        sortMenu.Show(order);
        return ArtifactOrders.Sort(Others, order);
    }

    protected override void Preview()
    {
        var training = new ArtifactTraining(Artifact, chosen);
        // With nothing needed now, the preview stays as initUI began it; the gains are still
        // shown.
        if (training.NeededNow > 0)
            preview.Preview(training.Exp, training.Walk, training.NeededThere);
        gains.Show(Artifact, training.Walk.Levels);
    }

    protected override void Send() => Net.Send(new CSEquipmentLevelUp { targetId = Artifact.Id, useIds = ChosenIds }, true);
}
