using ProtoBuf;

namespace Kettlehelm.Servers.Game;

/// <summary>What a player has put into the custom packages, and how often they have bought each in this round.</summary>
[ProtoContract]
[SavedAs("CustomPackageBook")]
sealed class CustomPackageState
{
    [ProtoMember(1)]
    public int Round { get; set; }

    [ProtoMember(2)]
    public List<DCustomPackageInfo> Packages { get; } = [];

    public DCustomPackageInfo Open(int stage)
    {
        var package = Packages.Find(known => known.sn == stage);
        if (package == null)
            Packages.Add(package = new DCustomPackageInfo { sn = stage });
        return package;
    }
}
