/// <summary>The frame and the lights of a summoning card in an element's colour.</summary>
public static class SummonFrameColor
{
    public static Color GetGetColorByRelation(int relation) =>
        Color.Parse(
            relation switch
            {
                1 => "#ff4848",
                2 => "#6ff10b",
                3 => "#48c5ff",
                4 => "#ff48f4",
                _ => "#ff8d48",
            }
        );

    public static string GetSummonFrameEffectPath(int relation) => $"effect_UI_Window_Summon_1_{relation}";

    public static string GetSummonTextEffectPath(int relation) => $"effect_UI_Window_Summon_Light_{relation}";
}
