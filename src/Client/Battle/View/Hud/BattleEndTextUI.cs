/// <summary>The sign that drops over an ended battle. Its text has a clip of its own that moves as the sign does.</summary>
public class BattleEndTextUI : Component
{
    public Transform SignPoint = null!;
    public ClipPlayer anim = null!;
    public Text text = null!;
    public Color VictoryEdge;
    public Color DefeatEdge;

    SceneObject? sign;

    public void Show(BattleEnding ending)
    {
        var name = ending switch
        {
            BattleEnding.Defeat => "defail",
            BattleEnding.Victory => "victory",
            _ => "victory3",
        };
        SceneObject.SetActive(true);
        text.Content = ending switch
        {
            BattleEnding.Defeat => TextOf("UI_battle_report_effect_002"),
            BattleEnding.Victory => TextOf("UI_battle_report_effect_001"),
            _ => TextOf("titan_battle_result_desc_001"),
        };
        text.Content = text.Content.ToUpperInvariant();
        text.OutlineColor = text.ShadowColor = ending == BattleEnding.Defeat ? DefeatEdge : VictoryEdge;
        sign = MatchEffectManager.SpawnOn(SignPoint, name, isUI: true);
        sign?.GetComponentBelow<ClipPlayer>()?.Play(name);
        anim.Play(ending == BattleEnding.Defeat ? "askew" : "level");
    }

    public void Hide()
    {
        MatchEffectManager.Release(sign);
        sign = null;
        SceneObject.SetActive(false);
    }
}
