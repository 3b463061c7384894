/// <summary>What a rewarded video is watched for.</summary>
public enum AdType
{
    AdTower,
    WatchTower,
    Pve,
    OutOfEnergy,
    BattlePass,
    Tarot,
    MineWar,
    PveResDouble,
}
