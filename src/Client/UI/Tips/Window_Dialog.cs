using Orvex.UI;

/// <summary>The dialog with one button. What the button does also decides whether the dialog stays.</summary>
public class Window_Dialog : Component
{
    /// <summary>Nothing but its button ends it, so the back key doesn't either.</summary>
    public bool IsBinding => SceneObject.ActiveInScene && !isClose;

    Text? Text_Title;
    Text? Text_Info;
    Text? Text_Notarize;
    SceneObject? GameButton_Close;
    Action? callback;
    bool isClose;

    /// <param name="isClose">Whether the background and the close button end the dialog too.</param>
    public void OnOpen(string title, string msg, string btn, Action? callback, bool isClose)
    {
        Set(Text_Title, title);
        Set(Text_Info, msg);
        Set(Text_Notarize, btn);
        this.callback = callback;
        this.isClose = isClose;
        if (GameButton_Close != null)
            GameButton_Close.SetActive(CanClose);
    }

    public void OnClose() => callback = null;

    protected override void OnCreate()
    {
        Text_Title = Find("Text_Title");
        Text_Info = Find("Image/Text_Info");
        Text_Notarize = Find("GameButton_Notarize/Text_Notarize");
        GameButton_Close = Transform.Find("GameButton_Close")?.SceneObject;
        OnClick("Bg", onHandleClickCancel);
        OnClick("GameButton_Close", onHandleClickClose);
        OnClick("GameButton_Notarize", onHandleClickNotarize);
    }

    static void Set(Text? text, string key)
    {
        if (text != null)
            text.SetI18N(key);
    }

    /// <summary>Whether the close button does anything.</summary>
    protected virtual bool CanClose => isClose;

    protected virtual void Hide() => TipManager.HideDialog();

    protected virtual void onHandleClickClose() => onHandleClickCancel();

    void onHandleClickCancel()
    {
        if (isClose)
            Hide();
    }

    void onHandleClickNotarize() => EventHelper.Instance.Do(callback);

    Text? Find(string path) => Transform.Find(path)?.GetComponent<Text>();

    void OnClick(string path, Action action)
    {
        if (Transform.Find(path) is { } button)
            UIEventListener.Get(button.SceneObject).onClick += _ => action();
    }
}
