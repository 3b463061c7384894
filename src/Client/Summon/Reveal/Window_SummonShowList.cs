/// <summary>All that the last pull gave.</summary>
public class Window_SummonShowList : DialogWindow
{
    const float CellWidth = 305;
    const float Widest = 1060;

    static readonly int[] GuideSteps = [GuideId.Guide_120005, GuideId.Guide_160005, GuideId.Guide_1051005];

    ListView list = null!;
    GameButton GameButton_Confirm = null!;
    List<SummonPrize> prizes = [];

    public override bool IsAutoClose => false;

    public override void OnBack()
    {
        base.OnBack();
        SummonModel.RequestInfo();
        closeUI();
        WindowManager.HideWindow(WindowType.Window_SummonShow);
        WindowManager.HideWindow(WindowType.Window_SummonShowS3);
        SummonModel.Instance.ReopenCurrentSummonWindow();
    }

    protected override void bindingData()
    {
        GameButton_Confirm = BindButton("GameButton_Confirm", OnBack);
        list = Bind<ListView>("Content/List");
        list.Begin(0, CellOf);
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        WhileOpen.Music(Tune.Summoning);
        SummonModel.RequestInfo();
        foreach (var step in GuideSteps)
            WhileOpen.GuideTarget(step, GameButton_Confirm);
    }

    protected override void initUI()
    {
        var model = SummonModel.Instance;
        prizes = model.Prizes;
        Bind<Text>("Content/Rect_Top/Text").Content =
            model.CurSummonType == SummonTypeEnum.Artifact
                ? TextOf("artifact_summon_finished_claim_title_001")
                : TextOf("training_finished_claim_title_001");
        list.Transform.Size = list.Transform.Size with { X = Math.Min(Widest, prizes.Count * CellWidth) };
        list.SetCount(prizes.Count);
    }

    ListItem CellOf(ListView view, int index)
    {
        var cell = view.Take("Item");
        cell.GetComponent<SummonHeroItemScript>()!.SetData(prizes[index]);
        return cell;
    }
}
