/*
 * Stands in for a battle as the host of Match3Manager, with three targets that carry nothing but
 * health. Open creates the targets, subscribes to the match events and starts the board; from then
 * on OnUpdate drives the managers and the scheduler. Each result goes to OnResult, which takes
 * health from the targets over the cleared columns and then unlocks the board or has Refresh start
 * the next wave. Skills and items are declined.
 */
using System.Collections;
using System.Globalization;
using System.Numerics;
using Orvex.Battles;
using Orvex.Engine;
using Orvex.UI;

namespace Kettlehelm.Gallery;

/// <summary>The battle of the gallery's board: targets that lose health by the tiles cleared below them, wave after wave.</summary>
sealed class BoardTargets : Component, IBoardHost
{
    const int Health = 60;

    /// <summary>
    /// Columns count from 1 here, while the tiles and SysModel count from 0; OnResult and AddTarget
    /// convert between them.
    /// </summary>
    static readonly int[][] places =
    [
        [1, 2],
        [3, 4, 5],
        [6, 7],
    ];

    readonly List<Target> targets = [];
    ComboUI? combo;

    sealed class Target
    {
        public required int[] Columns;
        public required Text Label;
        public required Image Bar;
        /// <summary>
        /// Stays between 0 and Health; at 0 the target is beaten and its columns drop out of
        /// EnemyColumns.
        /// </summary>
        public int Left = Health;
    }

    public BattleScheduler Scheduler { get; } = new();
    public int BattleType => global::BattleType.STAGE_LEVEL;
    public string ComboBRtype => nameof(ConfCombos.CombobonusRate);
    public bool IsInBattle => true;
    public bool IsDecided => false;
    public bool HasLivingEnemy => EnemyColumns().Count > 0;
    public bool AllowsSpecials => true;
    public bool BattleTimeOut => false;
    public bool isSkillCom => true;
    public bool IsUseMatchItem { get; set; }
    public bool IsFirstMatchAfterUse { get; set; }

    /// <summary>
    /// Call once, after the component is on its object, since the bars are created below its
    /// Transform.
    /// </summary>
    public void Open(SceneObject root, ComboUI counter)
    {
        combo = counter;
        foreach (var columns in places)
            AddTarget(columns);
        var events = NotificationManager.Instance;
        events.Add(ApplicationCMD.MATCH3_RESULT, OnResult);
        events.Add(ApplicationCMD.COMBO_PLAY, OnCombo);
        events.Add(ApplicationCMD.COMBO_STOP, OnComboStop);
        // The host is handed over before Init receives the board's root.
        Match3Manager.Open(this);
        Match3Manager.Init(root);
    }

    public IEnumerable<int> HeroElements() => [1, 2, 3, 4, 5];

    /// <summary>
    /// With the middle target beaten this gives 1, 2, 6, 7; an empty list means that the wave is
    /// over.
    /// </summary>
    public List<int> EnemyColumns() => [.. targets.Where(static t => t.Left > 0).SelectMany(static t => t.Columns)];

    public void ResetBossWeak() { }

    public void SetBattleResultEvent(int eventType, params int[] values) { }

    public bool CastReadySkill(Random chance) => false;

    public bool ChooseTarget(int? position) => position == null;

    public void CastSkill(int heroIndex) { }

    public bool ChooseItemTarget(bool isHero, int position) => false;

    public bool UseItem(int id) => false;

    /// <summary>
    /// Replaces the game's loop for this scene, which doesn't open GameStage and so has no Ticker
    /// to update these managers.
    /// </summary>
    protected override void OnUpdate()
    {
        NotificationManager.Instance.Update();
        TimerManager.Update();
        Scheduler.Advance(Clock.Delta);
        Match3Manager.OnUpdate();
    }

    protected override void OnDestroy() => Match3Manager.OnDestroy();

    void OnResult(object? value)
    {
        var result = (Hashtable)value!;
        // The first combo gives a factor of 1 and so 3 damage a tile; the third gives 1.2, and 3.6
        // rounds to 4. At 3 a tile, a target falls after 20 tiles.
        var factor = 0.9f + 0.1f * (int)result["comboNum"]!;
        foreach (var tile in (List<MatchFightData>)result["sl"]!)
        foreach (var target in targets.Where(t => t.Columns.Contains(tile.Column + 1)))
            target.Left = Math.Max(target.Left - (int)MathF.Round(3 * factor), 0);
        Show();
        // Another combo follows, so the lock is left alone. The last result clears it after 0.3
        // seconds, or through Refresh after 1.2 when no target is left.
        if ((bool)result["iscombonext"]!)
            return;
        if (!HasLivingEnemy)
            Tween.After(1.2f, Refresh, this);
        else
            Tween.After(0.3f, static () => Match3Manager.isLocked = false, this);
    }

    void OnCombo(object? count)
    {
        combo!.play(SysModel.ComboNum);
        // The clamp keeps the sound ids between 11 and 19, however long the combo grows.
        SoundManager.Instance.PlaySound(10 + Math.Clamp((int)count!, 1, 9));
    }

    void OnComboStop(object? _) => combo!.playStopAnim();

    void Refresh()
    {
        foreach (var target in targets)
            target.Left = Health;
        Show();
        Match3Manager.isLocked = false;
    }

    void AddTarget(int[] columns)
    {
        // The middle of the target's columns, scaled from board units to canvas units.
        var x = columns.Average(static column => SysModel.GetMatchItemPosX(column - 1)) * 1080 / 640f;
        var width = columns.Length * 140f;
        Area(x, 200, width, 34, "#3A3158");
        // Placed by its left edge, 4 units inside the frame. The pivot set next makes the bar
        // shrink towards that edge when Show scales it.
        var bar = Area(x - width / 2 + 4, 200, width - 8, 26, "#F04A36");
        bar.Transform.Pivot = new(0, 0.5f);
        var label = new SceneObject("Health", Transform).AddComponent<Text>();
        label.Transform.AnchoredPosition = new(x, 250);
        label.Transform.SizeDelta = new(width, 50);
        label.FontSize = 34;
        targets.Add(
            new()
            {
                Columns = columns,
                Label = label,
                Bar = bar,
            }
        );
        Show();

        Image Area(float left, float y, float w, float h, string color)
        {
            var area = new SceneObject("Bar", Transform).AddComponent<Image>();
            area.Transform.AnchoredPosition = new(left, y);
            area.Transform.SizeDelta = new(w, h);
            area.Color = Color.Parse(color);
            return area;
        }
    }

    void Show()
    {
        foreach (var target in targets)
        {
            target.Label.Content = target.Left.ToString(CultureInfo.InvariantCulture);
            // The cast keeps the division from dropping the fraction: 45 of 60 gives 0.75, where
            // whole numbers would give 0.
            target.Bar.Transform.LocalScale = new(target.Left / (float)Health, 1, 1);
        }
    }
}
