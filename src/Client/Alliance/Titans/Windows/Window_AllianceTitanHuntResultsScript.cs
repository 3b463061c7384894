/*
 * Shows how a titan hunt has ended, with its best hunters and the player's loot. All of it is read
 * from the AllianceTitanResult of the model each time it is needed, so no copy is kept here. The
 * drops go to the LootWindow base through DropInfo, and the overrides of bindingData, OnOpen and
 * initUI each call their base version as well. OnOpen also tells the server that the reward can be
 * cleared.
 */
using Orvex.Net;

/// <summary>How a hunt has ended, and the player's share of its loot.</summary>
public class Window_AllianceTitanHuntResultsScript : LootWindow
{
    static readonly Vector2 lootTip = new(177, 72);

    ListView best = null!;

    static AllianceTitanResult Result => AllianceModel.Instance.Hunt.AllianceTitanResult;

    /// <summary>
    /// May be null when the hunt has brought no drops.
    /// </summary>
    protected override DDropInfo? DropInfo => Result.DropInfo;

    protected override void bindingData()
    {
        base.bindingData();
        best = Bind<ListView>("Panel/Best/List");
        best.Begin(0, RowOf);
        BindButton("Panel/GameButton_Award", OnAwardTipClick);
        BindButton("Panel/GameButton_Confirm", closeUI).SetMusicIndex(1);
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        // Goes out as soon as the window opens; confirming merely closes it.
        Net.Send(new CSClearBossReward(), false);
        SoundManager.Instance.PlaySound(SoundType.MUSIC_Win);
    }

    protected override void initUI()
    {
        Bind<TitanPortrait>("Titan").Show(Result.Titan, Result.State);
        Bind<AllianceHarpoonHit>("HarpoonHitGroup").SetData(Result.Titan.HarpoonNumConfig, Result.Titan.HarpoonAttackNum);
        Bind<Text>("Panel/Score/num").Content = Result.ScoreRank;
        Bind<Text>("Panel/Damage/num").Content = $"{Result.Damage}";
        best.SetCount(Result.MemberDamageInfoList.Count);
        Bind<Text>("Panel/Text_Award").Content =
            $"{TextOf(Result.IsVictory ? "ui_tips_title_titan_results" : "titan_hunt_results_desc_004")} - {Result.ReducedLevel}";
        // The explanation is offered after a victory or an escape, so it is missing for a defeated
        // titan that doesn't count as the player's victory.
        Bind<SceneObject>("Panel/GameButton_Award").SetActive(Result.IsVictory || Result.State == TitanState.Escaped);
        base.initUI();
    }

    static ListItem? RowOf(ListView view, int index)
    {
        // The result is read live, so it may have fewer hunters than when the count was set. An
        // index past its end gives no row instead of an exception.
        if (Result.MemberDamageInfoList.ElementAtOrDefault(index) is not { } hunter)
            return null;
        var row = view.Take("Hunter");
        row.GetComponent<AllianceTitanDamageItemScript3>()!.SetData(hunter);
        return row;
    }

    static void OnAwardTipClick() =>
        TipManager.ShowBigCommonTip(
            "ui_tips_title_titan_results",
            Result.IsVictory ? "ui_tips_content_titan_results_002" : "ui_tips_content_titan_results_001",
            lootTip
        );
}
