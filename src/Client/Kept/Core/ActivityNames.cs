/// <summary>The pictures of the kinds of activity.</summary>
public static class ActivityNames
{
    /// <summary>
    /// Each value repeats its identifier letter for letter. A const is copied into the assemblies
    /// that use it when they are built, so after a changed value those must be built again.
    /// </summary>
    public const string baowuqianghua = "baowuqianghua";
    public const string jianzhushengji = "jianzhushengji";
    public const string jingjichang = "jingjichang";
    public const string lueduo = "lueduo";
    /// <summary>
    /// Other names here end in this one, such as jianzhushengji and wujiangshengji, so only a
    /// comparison of the whole name tells them apart.
    /// </summary>
    public const string shengji = "shengji";
    public const string shengxing = "shengxing";
    public const string shenmishangdian = "shenmishangdian";
    public const string shibingshengji = "shibingshengji";
    public const string shiyongzhanfa = "shiyongzhanfa";
    public const string shoujinbi = "shoujinbi";
    public const string shouliangshi = "shouliangshi";
    public const string tansuo = "tansuo";
    public const string tili = "tili";
    public const string wujiangshengji = "wujiangshengji";
    public const string xiaochuzhangaiwu = "xiaochuzhangaiwu";
    public const string xiaohaohunyu = "xiaohaohunyu";
    public const string xiaohaozuanshi = "xiaohaozuanshi";
    public const string xuanshangrenwu = "xuanshangrenwu";
    public const string yongbingzhaomu = "yongbingzhaomu";
    public const string zhaomu = "zhaomu";
}
