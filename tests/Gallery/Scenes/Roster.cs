/*
 * Opens the detail window of one hero, troop or artifact, or the level-up celebration, from the
 * sample roster. The first argument chooses the window and the second the entry, which Pick looks
 * up in the list of the matching model.
 */
using Orvex.Engine;
using Orvex.UI;

namespace Kettlehelm.Gallery;

/// <summary>"Roster hero 4301 FromSummonYear", "Roster troop", "Roster artifact 51101", "Roster celebration".</summary>
sealed class Roster : GalleryScene
{
    public override void Build(Transform canvas)
    {
        if (!GameStage.Open(canvas))
            return;
        SampleRoster.Load();
        // A missing or unreadable number becomes 0, which leads Pick to its fallback unless an
        // entry has that sn.
        var sn = int.TryParse(Arguments.ElementAtOrDefault(1), out var given) ? given : 0;
        switch (Arguments.FirstOrDefault())
        {
            case "troop":
                Window_TroopInfoScript.Open(
                    Pick(TroopModel.Instance.GetAllValues(), static troop => troop.ConfTroops.sn),
                    OpenTroopInfoType.FromBag
                );
                break;
            case "artifact":
                var artifact = Pick(ArtifactModel.Instance.GetArtifactDatas(), static artifact => artifact.Sn);
                Window_ArtifactInfoScript.Open(new(ArtifactInfoType.AIT_Two, artifact, IsShowLock: true));
                break;
            case "celebration":
                var heroes = HeroModel.Instance.GetAllValues();
                var grown = Pick(heroes, static hero => hero.ConfHero.sn);
                // Without a number, Pick gives the fourth hero, who is not among these first
                // three.
                Window_HeroAnimationScriptNew.Open(new(grown, [.. heroes[..3]], null, OpenHeroAnimationType.HeroLevelUp, null));
                break;
            default:
                // Also reached with no argument or an unknown word. Enum.Parse throws on a name
                // the enum lacks.
                var type = Enum.Parse<OpenHeroInfoType>(Arguments.ElementAtOrDefault(2) ?? nameof(OpenHeroInfoType.FromHeroList));
                Window_HeroInfoScript.Open(Pick(HeroModel.Instance.GetAllValues(), static hero => hero.ConfHero.sn), type);
                break;
        }

        // The fallback all[3] is evaluated before the search, so the list needs at least four
        // entries even when sn is found.
        T Pick<T>(IList<T> all, Func<T, int> snOf) => all.FirstOrDefault(each => snOf(each) == sn, all[3]);
    }
}
