/// <summary>The pictures of hero bodies.</summary>
public static class HeroPicNames
{
    public const string hero_body_5_5105 = "hero_body_5_5105";
}
