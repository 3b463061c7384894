/// <summary>Asks for a class by its icon.</summary>
public class ConditionProfessionComponent(Transform root) : BaseConditionComponent(root)
{
    /// <summary>
    /// Kept for the text of the tap. It is null when the config has no such class; SetData then
    /// logs an error and sets no icon.
    /// </summary>
    ConfClass? conf;

    public override void SetData(Condition shown)
    {
        base.SetData(shown);
        conf = ConfClass.Get(shown.Value);
        if (conf != null)
            Root.Bind<Image>("Icon").SetSprite(IconType.Talent, conf.icon);
        else
            LogHub.Error($"class is null , sn = {shown.Value}");
    }

    protected override void OnClick() => ShowTip(TextOf(conf?.name), TextOf(conf?.description));
}
