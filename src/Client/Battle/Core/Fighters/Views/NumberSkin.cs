/// <summary>The fonts of the numbers and words that float over fighters.</summary>
public static class NumberSkin
{
    public const string Common = "putong_fnt";
    public const string Critical = "baoji_fnt";
    public const string Strong = "zengqiang_fnt";
    public const string Weak = "xueruo_fnt";
    public const string Recover = "huixue_fnt";
    public const string Shield = "Blue_fnt";
    public const string Status = "purple_fnt";
    public const string Taunt = "Red_fnt";
    public const string Guarded = "xueliang_fnt";
}
