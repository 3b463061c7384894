/*
 * Shows three kinds of floating message together, again and again. Build attaches a Speaker to the
 * canvas, whose routine runs without end.
 */
using System.Collections;
using Orvex.Engine;

namespace Kettlehelm.Gallery;

/// <summary>The floating messages, one after another, all kinds at once.</summary>
sealed class Toasts : GalleryScene
{
    static readonly string[] messages =
    [
        "Your team is full",
        "This building is busy until the wall stands again; ask the wardens for help or wait.",
        "Saved",
    ];

    public override void Build(Transform canvas)
    {
        if (GameStage.Open(canvas))
            canvas.SceneObject.AddComponent<Speaker>();
    }

    sealed class Speaker : Component
    {
        protected override void OnStart() => StartRoutine(Speak());

        static IEnumerator Speak()
        {
            // The yield below hands control back between rounds. Round 4 shows message 4 % 3 = 1,
            // the long one, and "1" as the energy kind; the combinations repeat after six rounds.
            for (var i = 0; ; i++)
            {
                TipManager.ShowErrorTip(messages[i % messages.Length], 420);
                TipManager.ShowRevertEnergyTip("Energy", "+10", i % 2 == 0 ? "1" : "2", 60, false);
                TipManager.ShowUseItemTip("icon_resource_food", "+300", -700);
                yield return Wait.Seconds(2.2f);
            }
        }
    }
}
