/// <summary>Shows a condition of an errand, with a check mark once the chosen heroes meet it. A tap puts it into words.</summary>
public abstract class BaseConditionComponent(Transform root)
{
    protected Transform Root { get; } = root;

    protected Condition condition { get; private set; } = null!;

    public virtual void SetData(Condition shown)
    {
        condition = shown;
        Check(false);
        Root.GetComponent<GameButton>()?.onEnableClick.Add(OnClick);
    }

    public void Check(bool isMet) => Root.Bind<SceneObject>("Check").SetActive(isMet);

    protected virtual void OnClick() { }

    protected void ShowTip(string title, string text) => TipManager.ShowCommonTip(title, text, Root.Beside(new(0, 1)));
}
