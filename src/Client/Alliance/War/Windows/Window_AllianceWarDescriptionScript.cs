/// <summary>The rules of all wars, and what helps the defenders of this one.</summary>
public class Window_AllianceWarDescriptionScript : MembersDialog
{
    protected override void bindingData() => BindButton("Panel/GameButton_Ok", GoBack);

    protected override void initUI()
    {
        CommonUtil.ShowOrHide(Bind<Image>("Panel/Page2/Icon"), Model.War.SkillSprite);
        Bind<Text>("Panel/Page2/Text").Content = Model.War.SkillDesc;
    }
}
