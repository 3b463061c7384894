/*
 * Paints one hero from back to front, since later parts cover earlier ones. The static Draw makes
 * a figure for a single use; the private one adds cloak and back of the hair, perhaps the far arm,
 * then legs, body, head and near arm. Each step opens bones and moves on the stack of the shared
 * drawing and has to close as many as it opened, or all that follows hangs from the wrong joint.
 * Drawings are found by names built from the look, such as "hair-back-short".
 */
using SkiaSharp;
using static Kettlehelm.Art.Shapes;

namespace Kettlehelm.Art;

/// <summary>
/// Puts a hero together. Feet stand at 0,0, up is negative, a hero is about 190 tall, the head a good third of it.
/// </summary>
public sealed class HeroFigure
{
    /// <summary>
    /// Waist and Hip are measured from the feet, Neck and Shoulder from the waist, Head from the
    /// neck. The head's origin thus lies at -50 - 54 - 34 = -138.
    /// </summary>
    const float Waist = -50;
    const float Neck = -54;
    const float Head = -34;
    const float Shoulder = -44;
    const float UpperArm = 20;
    const float Forearm = 22;
    const float Hip = -48;

    readonly DrawingScript script;
    readonly HeroLook look;
    readonly DrawingStyle style;
    readonly Drawing drawing = new();

    HeroFigure(DrawingScript script, HeroLook look)
    {
        this.script = script;
        this.look = look;
        style = new DrawingStyle
        {
            Width = look.Width,
            Element = look.Element,
            Colours = look.Colours(),
        };
    }

    public static Drawing Draw(DrawingScript script, HeroLook look)
    {
        // Makes the looks an ingredient of the picture that is being painted inside
        // Ingredients.Of; elsewhere the call does nothing.
        Ingredients.Note(Ingredients.HeroLooks);
        var figure = new HeroFigure(script, look);
        figure.Draw();
        return figure.drawing;
    }

    /// <summary>
    /// These four replace the hair on top of the head; with other headgear the full hair is drawn
    /// and the hat goes over it.
    /// </summary>
    bool Helmeted => look.Head is "hood" or "visor" or "pot" or "horned";

    /// <summary>Things held before the body; the arm that holds them comes before the body too.</summary>
    bool CarriesBefore => look.OffHand is not ("" or "dagger" or "torch");

    /// <summary>A shield hides the hand behind it.</summary>
    bool CarriesShield => look.OffHand.Contains("shield") || look.OffHand.Contains("sign");

    void Draw()
    {
        // The height is applied once, for the whole figure; the width goes into the joints'
        // positions and the style instead.
        drawing.Push(0, 0, 0, 1, look.Height);
        drawing.PushBone("body", 0, Waist);
        drawing.Push(0, Waist);
        if (look.Cloak)
            Part("cloak", 0, -44, "cloak");
        drawing.PushBone("head", 0, Neck);
        drawing.PushBone("hair", 0, Neck + Head);
        drawing.Push(0, Neck + Head, 3);
        Use($"hair-back-{look.Hair}");
        Use($"hat-back-{look.Head}");
        Pop(3);
        if (!CarriesBefore)
            FarArm();
        Pop(2);

        Leg("far-leg", -11, 5);
        Leg("near-leg", 12, -4);

        // The body bone opens a second time at the same joint, because the legs have to lie
        // between what hangs behind the body and the body itself.
        drawing.PushBone("body", 0, Waist);
        drawing.Push(0, Waist);
        Use($"body-{look.Body}");
        if (look.Cloak)
            Use("collar");
        if (CarriesBefore)
            FarArm();
        drawing.PushBone("head", 0, Neck);
        drawing.Push(0, Neck + Head, 3);
        DrawHead();
        Pop(2);
        NearArm();
        Pop(3);
    }

    void Leg(string bone, float x, float turn)
    {
        drawing.PushBone(bone, x * look.Width, Hip);
        drawing.Push(x * look.Width, Hip, turn);
        UseOr($"leg-{look.Body}", "leg");
        Pop(2);
    }

    void NearArm() => Arm("near", 23, look.Arms.NearArm, look.Arms.NearElbow, () =>
        {
            // Takes the turns of arm and elbow out again, so that Arms.Weapon is the weapon's
            // final angle. In the usual pose the turn is 14 + 28 + 18 = 60, and -28 - 18 + 60 =
            // 14.
            if (look.Weapon != "")
                Part("weapon", 0, 0, $"weapon-{look.Weapon}", look.Arms.Weapon - look.Arms.NearArm - look.Arms.NearElbow);
            Hand();
        });

    void FarArm() => Arm("far", -23, look.Arms.FarArm, look.Arms.FarElbow, () =>
        {
            void Thing()
            {
                // Cancels the arm's turns completely, so the thing stays upright in any pose.
                if (look.OffHand != "")
                    Part("off-hand", 0, 0, $"off-{look.OffHand}", -look.Arms.FarArm - look.Arms.FarElbow);
            }
            if (!CarriesShield)
                Thing();
            Hand();
            if (CarriesShield)
                Thing();
        });

    void Arm(string side, float x, float turn, float bend, Action hand)
    {
        drawing.PushBone($"{side}-arm", x * look.Width, Shoulder);
        drawing.Push(x * look.Width, Shoulder, turn);
        UseOr($"upper-arm-{look.Body}", "upper-arm");
        drawing.PushBone($"{side}-forearm", 0, UpperArm);
        drawing.Push(0, UpperArm, bend);
        UseOr($"forearm-{look.Body}", "forearm");
        drawing.Push(0, Forearm);
        hand();
        Pop(3);
        // Comes after the forearm is closed, so it turns with the upper arm and lies over the
        // whole arm. Plate armour brings its own, whatever Shoulder says.
        Use($"shoulder-{(look.Body == "plate" ? "plate" : look.Shoulder)}");
        Pop(2);
    }

    void Hand() =>
        Use(
            look.Body == "plate" ? "hand-plate"
            : look.Gloves ? "hand-gloves"
            : "hand"
        );

    void DrawHead()
    {
        if (look.PointedEars)
            Use("ears-pointed");
        else if (look.Head is not ("hood" or "visor"))
            Use("ears");
        Use($"face-{look.Face}");
        if (look.Head != "visor")
        {
            // The blush is cut to this outline, so that it cannot spill over the edge of the face.
            var cheeks = FaceOutline().Scaled(.95f, .97f);
            drawing.Flat(cheeks.Common(Oval(-16.5f, 17, 6.5f, 4.2f)), style.Colours["blush"].Alpha(.8f));
            drawing.Flat(cheeks.Common(Oval(29.5f, 17, 6.5f, 4.2f)), style.Colours["blush"].Alpha(.8f));
            Eyes.Draw(drawing, look.Eyes, style.Colours);
            Use("nose");
            Use($"mouth-{look.Mouth}");
            Use($"beard-{look.Beard}");
            foreach (var mark in look.Marks)
                Use($"mark-{mark}");
        }
        if (!Helmeted)
            Use($"hair-{look.Hair}");
        else if (look.Head != "visor" && look.Hair != "bald")
            Use("hair-under-helmet");
        Use($"hat-{look.Head}");
    }

    /// <summary>A little inside the narrowest face.</summary>
    static SKPath FaceOutline() => Svg("M-35,-8 C-36,-34 -21,-42 0,-42 C21,-42 37,-34 36,-8 C36,16 22,34 5,39 C-14,33 -35,18 -35,-8Z");

    /// <summary>A part with its own joint at its origin.</summary>
    void Part(string bone, float x, float y, string name, float turn = 0)
    {
        drawing.PushBone(bone, x, y);
        drawing.Push(0, 0, turn);
        script.Draw(drawing, name, style);
        Pop(2);
    }

    /// <summary>Adds a drawing if there is one: not every hair has a back, not every body its own legs.</summary>
    void Use(string name)
    {
        if (script.Has(name))
            script.Draw(drawing, name, style);
    }

    /// <summary>
    /// Unlike Use, this draws in either case: the second name is not checked, so the script has to
    /// have it.
    /// </summary>
    void UseOr(string name, string otherwise) => script.Draw(drawing, script.Has(name) ? name : otherwise, style);

    void Pop(int count)
    {
        for (; count > 0; count--)
            drawing.Pop();
    }
}
