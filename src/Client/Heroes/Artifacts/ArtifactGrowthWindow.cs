/// <summary>What an artifact's level-up and its evolution have in common: both use up other artifacts, and ore.</summary>
public abstract class ArtifactGrowthWindow : CardChoiceWindow
{
    const int MostCells = 35;

    /// <summary>
    /// The records picked so far. ChosenIds, the lights in the list and the preview are all worked
    /// out from it, so a change to it must be followed by SetProperty.
    /// </summary>
    protected readonly List<ArtifactData> chosen = [];
    protected LoopList<ArtifactItem2Script, ArtifactData> list = null!;

    /// <summary>
    /// The artifact as it was when the player paid. The store writes updates into the record it
    /// already holds, so the old values could be gone by the time the result is shown.
    /// </summary>
    readonly ArtifactData m_OldArtifactData = new();
    ArtifactItem1Script target = null!;

    protected override List<int> ChosenIds => chosen.ConvertAll(static card => card.Id);

    protected override ResourcesItem.ResourceType Currency => ResourcesItem.ResourceType.Ore;

    protected abstract ArtifactState State { get; }

    /// <summary>The warning that a precious one is among the chosen; none when none is.</summary>
    protected abstract string? PreciousWarning { get; }

    protected ArtifactData Artifact => DataAs<ArtifactGrowthParam>().ArtifactData;

    /// <summary>
    /// Leaves out the artifact that is to grow, so it can't be used up for itself.
    /// </summary>
    protected List<ArtifactData> Others => ArtifactModel.Instance.GetArtifactDatas(Artifact.Id);

    protected abstract List<ArtifactData> Candidates();

    /// <summary>Shows what the chosen cards would bring.</summary>
    protected abstract void Preview();

    protected abstract void Send();

    protected override void bindingData()
    {
        base.bindingData();
        target = ArtifactItem1Script.GetArtifactItem2(Bind<Transform>("Rect_Info/Rect_Artifact"));
        list = new(
            Bind<ScrollViewLoop>("ScrollViewLoop_List"),
            MostCells,
            static parent => ArtifactItem2Script.GetArtifactItem2(parent),
            Fill
        );
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        // The store has changed, so the candidates are fetched again, without throwing the player
        // back to the head of the list.
        WhileOpen.Add(ApplicationCMD.SCEquipmentUpdate, () => list.Show(Candidates(), keepPlace: true));
        WhileOpen.Add(ApplicationCMD.SCEquipmentLock, answer => DropLocked((SCEquipmentLock)answer!));
    }

    protected override void initUI()
    {
        // Must come before the list is shown, because Fill lights the cards that it finds in here.
        chosen.Clear();
        target.SetData(Artifact, false);
        list.Show(Candidates(), keepPlace: true);
        SetProperty();
    }

    protected override IEnumerable<string> Warnings()
    {
        var teams = EditTeamNewModel.Instance;
        // Up to three warnings, the precious one first. The war teams are asked about here because
        // a chosen card can still stand in one.
        if (PreciousWarning is { } warning)
            yield return warning;
        if (ChosenIds.Exists(id => teams.IsArtifactInAllianceWarDefTeam(id, false)))
            yield return TextOf("alliance_war_chosen_war_artifact_txt");
        if (ChosenIds.Exists(teams.IsArtifactInMineWarTeam))
            yield return TextOf("UI_Window_Minewar_artifact_in_miner_war");
    }

    protected override void Pay()
    {
        // Has to be copied before the request goes out; Celebrate reads it once the answer is in.
        m_OldArtifactData.SetArtifactData(Artifact);
        if (Prices.CanPay(Cost, Currency))
            Send();
        else
            Dialogs.Tell(
                "insufficient_resources_title_001",
                TextOf("insufficient_artifact_resources_desc_001"),
                WayToEvents.ToMines,
                okKey: "insufficient_gems_panel_btn_001"
            );
    }

    protected override void Leave() => closeUI();

    /// <summary>The celebration takes this window's place, and the result window takes the celebration's.</summary>
    protected void Celebrate(DEquipment answer, int resultWindow)
    {
        var grown = new ArtifactData();
        grown.SetArtifactData(answer);
        // The list is copied, so clearing the choice later doesn't empty what the result window
        // was given.
        var result = new ArtifactResultWindow.Param(m_OldArtifactData, grown, [.. chosen]);
        Window_ArtifactAnimationScript.Open(new(grown, result.UsedUp, () => WindowManager.ShowWindow(resultWindow, result)));
    }

    void Fill(ArtifactItem2Script card, ArtifactData artifact)
    {
        card.SetData(artifact, State, artifact.Sn == Artifact.Sn, true, 0, Toggle);
        // Must follow SetData, which sets the light by its own rule and would put this one out.
        card.SetLightActive(chosen.Contains(artifact));
    }

    void Toggle(ArtifactData artifact)
    {
        // A chosen card can be taken back at any time; the limit is asked about only when one is
        // added. With 2 of 2 chosen, a third gets the tip, while a click on either of the two
        // frees a place.
        if (!chosen.Remove(artifact))
        {
            if (WhyEnough is { } reason)
            {
                TipManager.ShowErrorTip(reason);
                return;
            }
            chosen.Add(artifact);
        }
        SetProperty();
    }

    void DropLocked(SCEquipmentLock answer)
    {
        // Unlocking changes nothing here, and locking matters only if the card was among the
        // chosen.
        if (answer.locked && chosen.RemoveAll(card => card.Id == answer.targetId) > 0)
            SetProperty();
    }

    void SetProperty()
    {
        // Brings the lights, the preview and the choice's display into line with the chosen cards.
        list.Refresh();
        Preview();
        ShowChoice(list.Entries.Count);
    }
}
