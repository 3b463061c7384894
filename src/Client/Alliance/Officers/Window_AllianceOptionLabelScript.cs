/// <summary>Chooses the words that the alliance describes itself with.</summary>
public class Window_AllianceOptionLabelScript : MembersDialog
{
    /// <summary>One for each row of the table.</summary>
    readonly List<AllianceLabelItemScript> AllianceLabelItems = [];

    /// <summary>In the order of their choice.</summary>
    List<int> m_SelectedLabelIndexList = [];

    /// <summary>Those that the alliance had when the window opened.</summary>
    List<int> before = [];

    IEnumerable<int> OwnLabels => Enumerable.Range(0, AllianceLabelItems.Count).Where(IsOwnLabel);

    protected override void bindingData()
    {
        foreach (var (index, label) in ConfAllianceLabel.array.Index())
        {
            var chip = UITemplate.Add<AllianceLabelItemScript>("Window_Alliance/AllianceLabelItem", Bind<Transform>("Panel/Labels"));
            chip.SetData(label);
            chip.GetComponent<GameButton>()!.onEnableClick.Add(() => OnLabelItemClick(index));
            AllianceLabelItems.Add(chip);
        }
        BindButton("Panel/GameButton_Confirm", Save);
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        WhileOpen.Add(ApplicationCMD.ALLIANCE_CHANGE_LABEL, GoBack);
    }

    protected override void initUI()
    {
        before = [.. OwnLabels];
        m_SelectedLabelIndexList = [.. before];
        ShowChoice();
    }

    /// <summary>What another officer has changed meanwhile stays, as far as there is room.</summary>
    void Save()
    {
        var chosen = m_SelectedLabelIndexList.Union(OwnLabels.Except(before)).Except(before.Except(OwnLabels));
        Model.CSLeagueChangeLabel(Model.GetAllianceLabelIds([.. chosen.Take(Model.AllianceLabelMaxLength)]));
    }

    static bool IsOwnLabel(int index) => Model.MyAllianceInfo.LabelList.Contains(Model.GetConfAllianceLabel(index)!.sn);

    void OnLabelItemClick(int index)
    {
        if (!m_SelectedLabelIndexList.Remove(index) && m_SelectedLabelIndexList.Count < Model.AllianceLabelMaxLength)
            m_SelectedLabelIndexList.Add(index);
        ShowChoice();
    }

    void ShowChoice()
    {
        foreach (var (index, chip) in AllianceLabelItems.Index())
            chip.SetState(m_SelectedLabelIndexList.Contains(index));
        Bind<Text>("Panel/Text_Left")
            .SetI18N("alliance_creat_panel_desc_002", Model.AllianceLabelMaxLength - m_SelectedLabelIndexList.Count);
    }
}
