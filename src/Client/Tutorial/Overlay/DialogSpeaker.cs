/*
 * Shows one speaker of a guide dialog: loads the figure, plays its move and slides it to its
 * place. For each line SetRoleData must run before SetRolePos, as the first notes whether the
 * figure is new and the second slides only a new one, then clears the note. DestroyRole forgets
 * the figure, so the next line loads it again.
 */
using System.Numerics;

/// <summary>One side of the guide's dialog: a figure that slides in, and its speech box.</summary>
public class DialogSpeaker : Component
{
    /// <summary>What a row says of one side.</summary>
    public readonly record struct Role(string Figure, string Name, int Hero, string Animation, float Scale, Vector2 Place);

    const string UsualAnimation = "animation";

    public SceneObject Box = null!;
    public Text DialogName = null!;
    public Text DialogMsg = null!;
    public UTweenAlpha DialogTween = null!;
    public HeroDisplayHandlePool Display = null!;
    public UTweenPosition RoleTween = null!;

    string? shownFigure;
    bool isNewRole;

    public static Role LeftOf(ConfGuideDialog row) =>
        new(
            row.leftRoleRes,
            row.leftRoleName,
            row.leftHeroSn,
            row.leftRoleAnimation,
            row.leftRoleScale,
            new(row.leftRolePosX, row.leftRolePosY)
        );

    public static Role RightOf(ConfGuideDialog row) =>
        new(
            row.rightRoleRes,
            row.rightRoleName,
            row.rightHeroSn,
            row.rightRoleAnimation,
            row.rightRoleScale,
            new(row.rightRolePosX, row.rightRolePosY)
        );

    /// <summary>One who speaks again isn't loaded anew.</summary>
    public void SetRoleData(Role role)
    {
        var hero = ConfHero.Get(role.Hero);
        // A hero's card comes first; the row's own figure serves when there is no hero or no card.
        var figure = hero?.card ?? role.Figure;
        if (figure == "")
            DestroyRole();
        else if (figure == shownFigure && Display.figureGraphic != null)
            Animate();
        else
        {
            shownFigure = figure;
            isNewRole = true;
            // A figure that isn't a hero's gets the inverse of its scale: 0.5 gives 2, and zero or
            // less gives 1.
            if (hero != null)
                Display.SetData(hero, Animate);
            else
                Display.SetMonsterRes(figure, role.Scale > 0 ? 1 / role.Scale : 1, Animate);
        }

        void Animate()
        {
            // Runs at once for a figure already shown, or as the loader's callback, so the graphic
            // must exist by then.
            var body = Display.figureGraphic!;
            var move = role.Animation == "" ? UsualAnimation : role.Animation;
            body.Frozen = false;
            // A move that is already playing goes on without a jump back to its start.
            if (body.CurrentMove != move)
                body.Play(move, looping: true);
        }
    }

    /// <summary>A row may say nothing of the side that listens.</summary>
    public void SetRoleScale(float scale)
    {
        if (scale > 0)
            Display.Transform.LocalScale = new(scale);
    }

    public void SetRolePos(Role role, bool slides, Action arrived)
    {
        RoleTween.Stop();
        // Only x and y come from the row; the depth stays.
        RoleTween.to = new(role.Place, RoleTween.to.Z);
        if (slides && isNewRole)
        {
            // The caller's arrived runs when the slide ends, or at once below; EndSlide replaces
            // this callback, and then it isn't called.
            RoleTween.onFinished = () =>
            {
                RoleTween.ResetToEnd();
                arrived();
            };
            RoleTween.PlayForward();
        }
        else
        {
            RoleTween.ResetToEnd();
            arrived();
        }
        isNewRole = false;
    }

    /// <summary>The line is over: a figure that is still on its way arrives without a word.</summary>
    public void EndSlide() => RoleTween.onFinished = RoleTween.ResetToEnd;

    public void DestroyRole()
    {
        shownFigure = null;
        Display.Dispose();
        RoleTween.Stop();
        RoleTween.ResetToBeginning();
    }
}
