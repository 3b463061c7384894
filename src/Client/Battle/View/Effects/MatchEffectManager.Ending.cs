// The signs at a battle's end. They stay until they are given back.
public static partial class MatchEffectManager
{
    const int VictorySound = 4;
    const int DefeatSound = 5;

    public static SceneObject? ShowVictoryAnim(Transform parent) => DropSign(parent, "victory", VictorySound, BattleSign.Won);

    public static SceneObject? ShowDefailAnim(Transform parent) => DropSign(parent, "defail", DefeatSound, BattleSign.Lost);

    public static SceneObject? ShowTitanAnim(Transform parent) => DropSign(parent, "victory3", VictorySound, BattleSign.Won);

    static SceneObject? DropSign(Transform parent, string name, int sound, int announced)
    {
        var sign = SpawnOn(parent, name, isUI: true);
        sign?.GetComponentBelow<ClipPlayer>()?.Play(name);
        PlaySound(sound);
        // At once, or the word would fall a frame behind its sign.
        NotificationManager.Instance.NotifyImmediate(ApplicationCMD.SHOW_BATTLE_VorD, announced);
        return sign;
    }
}
