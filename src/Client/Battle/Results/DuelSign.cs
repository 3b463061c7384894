/// <summary>The sign over the end of a duel. The winner's heroes stand behind it.</summary>
public class DuelSign : Component
{
    public ResultStage Stage = null!;
    public SceneObject Won = null!;
    public SceneObject Lost = null!;
    public Text Title = null!;

    public void Show(bool isWin, [TextKey] string title)
    {
        Won.SetActive(isWin);
        Lost.SetActive(!isWin);
        Title.SetI18N(title);
        var heroes = BattleServerModel.Instance.Start is { } duel ? HeroesOf(duel, isWin) : [];
        Stage.Show("victory", heroes.OfType<ConfHero>().OrderByDescending(static hero => hero.star).Select(static hero => hero.model), []);
    }

    static IEnumerable<ConfHero?> HeroesOf(BattleStart duel, bool isOwn) =>
        !isOwn ? duel.PlacedOpponents.Select(static rival => ConfHero.Get(rival.hero.confId))
        : duel.Team is { } team ? team.battleHero.Select(static hero => ConfHero.Get(hero.sn))
        : EditTeamNewModel.Instance.GetTeamHeroList(duel.TeamId).Select(static hero => hero?.ConfHero);
}
