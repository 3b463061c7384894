/*
 * Turns buttons and typed lines into CSGmCmd messages for the server, and shows the server's time.
 * The energy, bag and item buttons go through Send, while the order field is read by
 * GmCommandLine, which may yield several commands. Not everything leaves the machine: unlocking
 * the map only writes a local setting, and the patch buttons work with HotDownloadScript. No
 * handler waits for an answer or changes the player's data itself.
 */
using System.Globalization;
using Orvex;
using Orvex.Net;

/// <summary>The game masters' commands. Only servers in test mode obey them; what they do arrives as any other change would.</summary>
public class Window_GmScript : DialogWindow
{
    InputField InputField_Order = null!;
    InputField InputField_ItemID = null!;
    InputField InputField_ItemNum = null!;
    Text Text_Time = null!;

    protected override void bindingData()
    {
        InputField_Order = Bind<InputField>("Rect_Order/InputField_Order");
        InputField_ItemID = Bind<InputField>("Rect_Item/InputField_ItemID");
        InputField_ItemNum = Bind<InputField>("Rect_Item/InputField_ItemNum");
        Text_Time = Bind<Text>("Text_Time");
        // The time is a plain text and no button, so its tap is caught by a listener on the
        // object.
        UIEventListener.Get(Text_Time.SceneObject).onClick = static _ => OnTimeClick();
        BindButton("GameButton_Close", closeUI);
        BindButton("Rect_Order/GameButton_Order", onHandleGameButton_Order);
        BindButton("Rect_Item/GameButton_Item", onHandleGameButton_Item);
        BindButton("Rect_Energy/GameButton_WordEnergy", static () => Send(GmCommand.FillWorldEnergy));
        BindButton("Rect_Energy/GameButton_RaidEnergy", static () => Send(GmCommand.FillRaidEnergy));
        BindButton("Rect_Energy/GameButton_TitanEnergy", static () => Send(GmCommand.FillTitanEnergy));
        BindButton("Rect_Bag/GameButton_ClearBag", static () => Send(GmCommand.ClearBag));
        BindButton("Rect_Map/GameButton_MapUnlock", static () => UnlockMap(true));
        BindButton("Rect_Map/GameButton_MapRecover", static () => UnlockMap(false));
        BindButton("Rect_HotFix/GameButton_DeleteHotBtn", HotDownloadScript.DeletePatch);
        // Built once at binding and held by the button's handler below, which only makes it
        // active.
        var downloadScript = new HotDownloadScript(Bind<SceneObject>("Window_HotDownload"));
        // The button is bound in any case and then hidden where trial patches aren't allowed.
        BindButton("Rect_HotFix/GameButton_HotFixBtn", () => downloadScript.IsActive = true).SceneObject.SetActive(TrialPatch.IsAllowed);
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        // The time moves on by itself, so the text is written anew each frame while the window is
        // open.
        WhileOpen.EachFrame(OnUpdate);
    }

    void OnUpdate() =>
        Text_Time.Content = $"{PlayerInfoModel.Instance.ServerTime:G} ({PlayerInfoModel.Instance.CurrentTimestamp}) click to copy";

    void onHandleGameButton_Order()
    {
        // One input can hold more than one command. They are sent in the order in which they are
        // read, and an input that yields none sends nothing.
        foreach (var command in GmCommandLine.Read(InputField_Order.Text))
            Net.Send(command, false);
    }

    void onHandleGameButton_Item()
    {
        // Both fields must be filled, otherwise the tap is ignored. Whether they hold numbers
        // isn't checked here: they travel as text, the ID first and then the amount.
        if (InputField_ItemID.Text.Length > 0 && InputField_ItemNum.Text.Length > 0)
            Send(GmCommand.Item, InputField_ItemID.Text, InputField_ItemNum.Text);
    }

    /// <summary>
    /// Copies the bare timestamp and not the whole line, in a form that doesn't depend on the
    /// machine's language.
    /// </summary>
    static void OnTimeClick() => Device.Clipboard.Text = PlayerInfoModel.Instance.CurrentTimestamp.ToString(CultureInfo.InvariantCulture);

    /// <summary>
    /// Stored as 1 or 0 under the player's ID, so another player on this machine keeps their own
    /// value.
    /// </summary>
    static void UnlockMap(bool isUnlocked) => SettingsStore.SetInt($"WorldMapUnlock{PlayerModel.Instance.ID}", isUnlocked ? 1 : 0);

    /// <summary>
    /// The values keep their order in the message. A command without any, such as ClearBag, sends
    /// an empty list.
    /// </summary>
    static void Send(GmCommand command, params string[] values) =>
        Net.Send(new CSGmCmd { operateType = (int)command, @params = [.. values] }, false);
}
