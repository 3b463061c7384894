/// <summary>The letter to an alliance that takes players by invitation. Its data is that alliance's <see cref="AllianceInfo"/>.</summary>
public class Window_AllianceRequestJoinScript : DialogWindow
{
    CountedInput letter = null!;

    /// <summary>
    /// Whoever opens this window must pass an AllianceInfo as its data; an object of another type
    /// makes the cast throw.
    /// </summary>
    AllianceInfo Addressee => (AllianceInfo)Data!;

    public override void OnBack() => GoBack();

    protected override void bindingData()
    {
        letter = Bind<CountedInput>("Panel/Rect_Desc");
        BindButton("Panel/Rect_Top/gameButton_Close", GoBack);
        BindButton("Panel/GameButton_Cancel", GoBack);
        BindButton("Panel/GameButton_Send", Send);
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        WhileOpen.Add(ApplicationCMD.ALLIANCE_JOIN_COMPLETE, closeUI);
        // The window stays open after Send until the server confirms the letter, so the text is
        // still there if no confirmation comes.
        WhileOpen.Add(ApplicationCMD.ALLIANCE_REQUEST_COMPLETE, () =>
        {
            GoBack();
            Dialogs.Toast("alliance_application_tips_001");
        });
    }

    protected override void initUI()
    {
        Bind<AllianceBanner>("Panel/Banner").Show(Addressee);
        Bind<Text>("Panel/Text_Name").ShowName(Addressee.Name);
        // Each opening starts with an empty letter. Its length limit is the one for an alliance's
        // description.
        letter.Begin("", AllianceModel.Instance.AllianceDescMaxLength);
    }

    /// <summary>
    /// A letter that is empty or holds only spaces is replaced by the translated standard text, so
    /// "   " is sent as that text. Anything else goes out as written.
    /// </summary>
    void Send() =>
        AllianceModel.Instance.CSLeagueRequest(
            Addressee.Id,
            string.IsNullOrWhiteSpace(letter.Written) ? TextOf("alliance_request_join_desc_001") : letter.Written
        );

    void GoBack() => WindowMemoryManager.HideWindow(Id);
}
