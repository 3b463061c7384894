/// <summary>Chooses the words that the alliance describes itself with.</summary>
public class Window_AllianceOptionLabelScript : MembersDialog
{
    readonly List<(AllianceLabelItemScript Chip, ConfAllianceLabel Label)> chips = [];

    /// <summary>Ids, in the order of their choice.</summary>
    List<int> chosen = [];

    protected override void bindingData()
    {
        foreach (var label in ConfAllianceLabel.array)
        {
            var chip = UITemplate.Add<AllianceLabelItemScript>(
                "Window_Alliance/AllianceLabelItem",
                Bind<SceneObject>("Panel/Labels").Transform
            );
            chip.GetComponent<GameButton>()!.onEnableClick.Add(() => Flip(label.sn));
            chips.Add((chip, label));
        }
        BindButton("Panel/GameButton_Confirm", () => Model.CSLeagueChangeLabel(chosen));
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        WhileOpen.Add(ApplicationCMD.ALLIANCE_CHANGE_LABEL, GoBack);
    }

    protected override void initUI()
    {
        chosen = [.. chips.Select(static chip => chip.Label.sn).Where(Model.MyAllianceInfo.LabelList.Contains)];
        ShowChoice();
    }

    void Flip(int id)
    {
        if (!chosen.Remove(id) && chosen.Count < AllianceLimits.Labels)
            chosen.Add(id);
        ShowChoice();
    }

    void ShowChoice()
    {
        foreach (var (chip, label) in chips)
            chip.Show(label, chosen.Contains(label.sn));
        Bind<Text>("Panel/Text_Left").SetI18N("alliance_creat_panel_desc_002", AllianceLimits.Labels - chosen.Count);
    }
}
