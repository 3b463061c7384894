using Orvex.Engine;
using Orvex.UI;

namespace Kettlehelm.Gallery;

/// <summary>
/// The window of one hero, troop or artifact: "Roster hero 4302 FromSummonYear", "Roster troop", "Roster artifact 55301".
/// </summary>
sealed class Roster : GalleryScene
{
    public override void Build(Transform canvas)
    {
        if (!GameStage.Open(canvas))
            return;
        SampleRoster.Load();
        _ = new WindowController();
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
            default:
                var type = Enum.Parse<OpenHeroInfoType>(Arguments.ElementAtOrDefault(2) ?? nameof(OpenHeroInfoType.FromHeroList));
                Window_HeroInfoScript.Open(Pick(HeroModel.Instance.GetAllValues(), static hero => hero.ConfHero.sn), type);
                break;
        }

        T Pick<T>(IList<T> all, Func<T, int> snOf) => all.FirstOrDefault(each => snOf(each) == sn, all[3]);
    }
}
