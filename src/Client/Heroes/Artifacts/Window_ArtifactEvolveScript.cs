/*
 * Gives ArtifactGrowthWindow the terms of an evolution: the price, the number of cards, the
 * candidates and the request. The base class handles the choosing and calls Send when there is ore
 * enough. The server's SCEquipmentUpgrade then starts the celebration, which leads to the result
 * window. The terms are read from the artifact's ConfArtifactsEvolve each time, with 0 where there
 * is no such row.
 */
using Orvex.Net;

/// <summary>An artifact takes in others of its own kind, which wakes its next skill.</summary>
public class Window_ArtifactEvolveScript : ArtifactGrowthWindow
{
    ArtifactSkillList skills = null!;
    Text Text_Hint = null!;

    protected override string WarningTitle => "UI_Artifact_Panel_Evolve_btn";

    protected override int PricePerCard => Artifact.ConfArtifactsEvolve?.needAetherOres ?? 0;

    protected override int MostCards => Artifact.ConfArtifactsEvolve?.artifactsCost ?? 0;

    /// <summary>
    /// At least 1 even when the table asks for 0, so an empty choice never reaches the minimum.
    /// </summary>
    protected override int FewestCards => Math.Max(1, MostCards);

    protected override ArtifactState State => ArtifactState.AS_Evolve;

    /// <summary>
    /// A rank above 0 makes a card precious, since its own evolution would be lost with it.
    /// </summary>
    protected override string? PreciousWarning =>
        chosen.Exists(static card => card.Rank > 0) ? TextOf("level_up_high_rarity_artifact_desc_002") : null;

    /// <summary>
    /// The highest rank is checked first, so that the player reads this and not a limit of cards
    /// that no longer matters.
    /// </summary>
    protected override string? WhyEnough =>
        Artifact.Rank >= Artifact.SkillIds.Count ? TextOf("UI_Window_HeroLevelUp_15")
        : chosen.Count >= MostCards ? TextOf("artifact_evolve_total_select_txt", MostCards)
        : null;

    protected override void bindingData()
    {
        base.bindingData();
        skills = Bind<ArtifactSkillList>("Rect_Info/Skills");
        Text_Hint = Bind<Text>("Text_Hint");
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        WhileOpen.Add(ApplicationCMD.SCEquipmentUpgrade, answer =>
            Celebrate(((SCEquipmentUpgrade)answer!).upgradeEquip!, WindowType.Window_ArtifactEvolveResult)
        );
    }

    protected override void initUI()
    {
        base.initUI();
        // Back to the head of the list, where its own kind is.
        list.Show(list.Entries);
        // Lights the skill one above the present rank: at rank 1 it is the second.
        skills.Show(Artifact, ArtifactEvolveSkillItem2Script.BeforeEvolution);
    }

    protected override List<ArtifactData> Candidates() => ArtifactOrders.ForEvolution(Others, Artifact.Sn);

    protected override void Preview() => Text_Hint.SetI18N("Artifact_Evolve_Panel_title_2", chosen.Count, MostCards);

    /// <summary>
    /// Nothing is changed here; the store waits for the server's update.
    /// </summary>
    protected override void Send() => Net.Send(new CSEquipmentUpgrade { targetId = Artifact.Id, useIds = ChosenIds }, true);
}
