/// <summary>A face, a background and a pin (0 for none), chosen but not yet sent.</summary>
public readonly record struct AvatarChoice(int SelctSn, int SelctBgSn, int SelctPinSn)
{
    /// <summary>What the player wears now.</summary>
    public static AvatarChoice Own =>
        new(PlayerModel.Instance.ImageId, PlayerAvatarModel.Instance.GetAcatarBgId(), PlayerAvatarModel.Instance.GetAcatarPinId());

    public long AvatarInfo => PlayerAvatarModel.Pack(SelctBgSn, SelctPinSn);

    /// <param name="row">None takes the pin off.</param>
    public AvatarChoice With(ConfHeadPhoto? row) =>
        (AvatarKind?)row?.type switch
        {
            AvatarKind.Portrait => this with { SelctSn = row.sn },
            AvatarKind.Background => this with { SelctBgSn = row.sn },
            _ => this with { SelctPinSn = row?.sn ?? 0 },
        };

    public bool Has(ConfHeadPhoto? row) => With(row) == this;
}
