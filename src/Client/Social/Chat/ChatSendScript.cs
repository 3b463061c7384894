/// <summary>Keeps a send button switched off while there is nothing to send, and for a second after it has sent something.</summary>
public class ChatSendScript : Component
{
    const float RestSeconds = 1;

    /// <summary>The field whose text the button sends.</summary>
    public InputField input = null!;

    bool isResting;

    public bool IsReady => !isResting && !string.IsNullOrWhiteSpace(input.Text);

    public void StartInvoke()
    {
        isResting = true;
        CallLater(StopInvoke, RestSeconds);
        EnableBtn();
    }

    /// <summary>The answer is there: the rest is over.</summary>
    public void StopInvoke()
    {
        isResting = false;
        CancelCalls();
        EnableBtn();
    }

    protected override void OnCreate() => input.OnValueChanged.Add(_ => EnableBtn());

    protected override void OnEnable() => StopInvoke();

    void EnableBtn() => GetComponent<GameButton>()!.SetButtonEnable(IsReady);
}
