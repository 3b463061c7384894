public enum VipState
{
    None,
    Vip,

    /// <summary>The card runs out soon.</summary>
    VipInvalid,

    /// <summary>The card has run out lately.</summary>
    VipInvalided,
}
