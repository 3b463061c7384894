/// <summary>The rules of the mine war, and those of its activities.</summary>
public class Window_MineWarRule : DialogWindow
{
    Text Text_Content = null!;
    Toggle ruleToggle = null!;
    Toggle specialRuleToggle = null!;

    protected override void bindingData()
    {
        Text_Content = Bind<Text>("Rect_Content/Paper/List/View/Content/Text");
        ruleToggle = Bind<Toggle>("Rect_Content/Toggle_Group/Toggle_Rule");
        specialRuleToggle = Bind<Toggle>("Rect_Content/Toggle_Group/Toggle_SpecialRule");
        // The one listener that rewrites the text. initUI asks only whether this toggle is on, so
        // turning it off brings back the two general texts.
        specialRuleToggle.OnValueChanged.Add(_ => initUI());
        BindButton("Rect_Content/GameButton_Close", HideWindow);
        BindButton("Rect_Content/GameButton_Ok", HideWindow);
    }

    protected override void TakeData(object? data) => RewardRecordModel.Instance.CSRewardRecord();

    protected override void initUI()
    {
        Text_Content.Content = specialRuleToggle.IsOn
            ? TextOf("minewar_special_skill_rules_txt")
            : $"{TextOf("minewar_ruleinfo")}\n\n{TextOf("minewar_ruleinfo2")}";
        // Moves the scrolled content back to its start, or a text switched while scrolled down
        // would open in its middle.
        Text_Content.Transform.Parent!.AnchoredPosition = Vector2.Zero;
    }

    void HideWindow()
    {
        // Leaves the window on the general rules. initUI reads specialRuleToggle alone, so this
        // counts on the toggles excluding each other.
        ruleToggle.IsOn = true;
        closeUI();
    }
}
