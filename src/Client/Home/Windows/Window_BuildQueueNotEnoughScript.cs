/// <summary>The only builder is busy: the player may wait, pay for the end of his job, or get a second one.</summary>
public class Window_BuildQueueNotEnoughScript : DialogWindow
{
    public struct Param
    {
        /// <summary>The gems that end the job.</summary>
        public int NeedTokNum;
        public int BuildingId;
        public int EndTime;
        public Action? NotarizeAc;
    }

    Param param => DataAs<Param>();

    public static void Open(Param param) => WindowManager.ShowWindow(WindowType.Window_BuildQueueNotEnough, param);

    protected override void bindingData()
    {
        BindButton("GameButton_Close", closeUI);
        BindButton("GameButton_Wait", closeUI);
        BindButton("GameButton_Skip", () => CloseAndRun(param.NotarizeAc));
        BindButton("Image_Bg2/GameButton_GetQueue", () => CloseAndRun(Window_BuyVipScript.OpenInShop));
    }

    protected override void initUI()
    {
        Bind<Text>("Text_Info").SetI18N("all_builder_busy_desc_001", HomeModel.Instance.GetBuildingByBId(param.BuildingId)?.name);
        Prices.Show(Bind<Text>("GameButton_Skip/Price/Text"), param.NeedTokNum);
        Bind<SceneObject>("Image_Bg2").SetActive(ApplicationModel.Instance.GetSwitch(SwitchConstants.VIP_SWITCH) != "1");
    }
}
