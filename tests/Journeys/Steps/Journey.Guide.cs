using System.Numerics;

namespace Kettlehelm.Journeys;

// A player who does what the guide shows them, and knows nothing else.
public abstract partial class Journey
{
    protected const string ChosenName = "Wanderer";

    const int MostGuideSteps = 1500;
    const float LongestShow = 40;
    const float SecondsForWord = 0.25f;
    const float SecondsForTap = 0.6f;
    const float SecondsForMove = 1.5f;

    readonly Random pupil = new(1);
    int picturedStep;
    int readStep;

    /// <summary>Every step is looked at and pictured, unless another journey does that.</summary>
    protected bool PicturesGuide { get; set; } = true;

    /// <summary>Takes the time of a quick reader for every word, and of a quick hand for every tap and move.</summary>
    protected bool TakesTime { get; set; }

    /// <summary>How long the finger rests on what is to be tapped.</summary>
    protected float HoldsTaps { get; set; }

    /// <summary>Whatever is said goes unread.</summary>
    protected bool SkipsTalk { get; set; }

    protected static int GuideStep => GuideManager.Instance.Id;

    static Transform? GuideMask => Showing("Window_GuideMask");

    static bool IsFreeToFight => IsOnBoard && GuidePart("TransparentCover") == null && GuidePart("MaskBg") == null;

    static bool IsOnBoard => BattleManager.Instance.IsInBattle && BattleManager.Instance.canOperate();

    /// <summary>Waits for the guide that begins with this step, and follows it until it has ended.</summary>
    protected void FollowGuide(int firstStep)
    {
        WaitUntil(() => GuideStep == firstStep, $"guide {firstStep} begins", LongestShow);
        FollowGuideUntil(() => GuideManager.Instance.IsCompleteAccwiz(firstStep) || !GuideManager.Instance.IsGuide);
    }

    /// <summary>Follows it until that step waits for the player.</summary>
    protected void FollowGuideTo(int step) => FollowGuideUntil(() => GuideStep == step && NextGuideMove() != null);

    protected void FollowGuideUntil(Func<bool> isFarEnough)
    {
        for (var moves = 0; moves < MostGuideSteps; moves++)
        {
            if (!FramesUntil(() => isFarEnough() || NextGuideMove() != null, LongestShow))
                throw new JourneyFault($"Step {GuideStep} of the guide shows nothing to do.");
            if (isFarEnough())
                return;
            DoAsShown();
        }
        throw new JourneyFault($"The guide doesn't get past step {GuideStep}.");
    }

    /// <summary>Makes moves as a player would, in a battle that no guide leads.</summary>
    protected void FightUntil(Func<bool> isFarEnough)
    {
        for (var moves = 0; moves < MostGuideSteps && FramesUntil(() => isFarEnough() || IsFreeToFight, LongestShow); moves++)
        {
            if (isFarEnough())
                return;
            MakeMove();
        }
        throw new JourneyFault("The battle doesn't come that far.");
    }

    /// <summary>One tap or move, if the guide waits for one.</summary>
    protected void DoAsShown()
    {
        if (PicturesGuide && NextGuideMove() != null && !IsFreeToFight && picturedStep != GuideStep)
        {
            picturedStep = GuideStep;
            LookAtGuide();
        }
        var step = GuideStep;
        if (TakesTime)
            Frames(IsFreeToFight ? SecondsForMove : SecondsForTap + WordsOfStep() * SecondsForWord);
        if (step != GuideStep)
            return;
        NextGuideMove()?.Invoke();
    }

    /// <summary>What is said once is read once.</summary>
    int WordsOfStep()
    {
        var line = readStep == GuideStep ? null : ConfGuideDialog.Get(GuideManager.Instance.nowData?.dialogId ?? 0)?.msg;
        readStep = GuideStep;
        return string.IsNullOrEmpty(line) ? 0 : TextOf(line).Split(' ').Length;
    }

    static Transform? Showing(string view) =>
        LayerManager.GetLayerContainer(LayerType.GuideLayer)?.Find($"{view}(Clone)") is { SceneObject.ActiveSelf: true } found
            ? found
            : null;

    static Transform? GuidePart(string name) => GuideMask?.Find(name) is { SceneObject.ActiveSelf: true } part ? part : null;

    static Vector2 CellOnScreen(BoardTile tile) => SysModel.Instance.ItemOf(tile).Transform.OnScreen().Center;

    /// <summary>Hand and arrow never rest, so nobody waits for them.</summary>
    void LookAtGuide()
    {
        steps.Add($"see step {GuideStep}");
        Frames(0.45f);
        if (GuideManager.Instance.guideDialog?.FinishTyping() == true)
            Frame();
        // Lists stand still under the mask, so what they cut off can't be scrolled to.
        NoteFlaws([.. eye.Faults(new Sight(), static _ => false).Where(static fault => !fault.Contains("is cut by List"))]);
        Picture($"{GuideStep}");
    }

    Action? NextGuideMove()
    {
        if (!GuideManager.Instance.IsGuide)
            return null;
        if (Showing("Window_GuideDialog") is { } dialog && dialog.Find("RightLowerNext/NextBtn")!.SceneObject.ActiveSelf)
            return SkipsTalk && dialog.Find("LeftLowerSkip/SkipBtn")!.SceneObject.ActiveInScene
                ? () => TapForGuide(dialog.Find("LeftLowerSkip/SkipBtn")!.OnScreen().Center)
                : () => TapForGuide(Screen.Size / 2);
        if (GuidePart("GuideText2") is { } box)
            return () => TapForGuide(box.Find("NextBtn")!.OnScreen().Center);
        if (GuidePart("GuideHand") is { } hand)
            return () => MoveAsTheHand(hand.OnScreen().Center, GuidePart("MaskTarget")!.OnScreen().Center);
        if (GuidePart("MaskBg") != null)
            return () => TapThroughHole(GuidePart("MaskTarget")!.OnScreen());
        if (WindowManager.IsOpen(WindowType.Window_SetName) && GuidePart("TransparentCover") == null)
            return ChooseName;
        return IsFreeToFight ? MakeMove : null;
    }

    void ChooseName()
    {
        Type(Target.Of<InputField>(), ChosenName);
        Tap(Target.Of<HeadItemScript>().Number(3));
        Tap("GameButton_ConFirm");
    }

    void TapForGuide(Vector2 point) => Press(point, HoldsTaps);

    void MoveAsTheHand(Vector2 hand, Vector2 hole)
    {
        if (Vector2.Distance(hand, hole) < 1)
            TapForGuide(hand);
        else
            Pull(hand, hand + 2 * (hole - hand));
    }

    void TapThroughHole(Rect hole)
    {
        float[] shares = [0.5f, 0.3f, 0.7f];
        var points = shares.SelectMany(y => shares.Select(x => hole.Min + hole.Size * new Vector2(x, y)));
        var open = points.Where(static point =>
            Places.WholeScreen.Contains(point) && HitTest.Top(point) is { } hit && !hit.Transform.IsBelow(GuideMask!)
        );
        TapForGuide(
            open.Cast<Vector2?>().FirstOrDefault() ?? throw new JourneyFault($"Nothing can be tapped in the hole of step {GuideStep}.")
        );
    }

    void MakeMove()
    {
        // A lesson that has waited for this turn goes first.
        Frame();
        if (!IsFreeToFight)
            return;
        var battle = BattleManager.Instance;
        if (battle.getCanSkillHero(pupil) is { } hero && battle.isSkillCom)
        {
            Press(HeroAt(hero.position).Find()[0].OnScreen().Center, 0);
            Frames(0.2f);
            return;
        }
        if (AutoPlayer.FindMove(SysModel.Instance.Session!.Rules.Grid, battle.EnemyColumns(), pupil) is not var (tile, partner))
            Frame();
        else if (partner == null)
            Press(CellOnScreen(tile), 0);
        else
            Pull(CellOnScreen(tile), CellOnScreen(partner));
    }
}
