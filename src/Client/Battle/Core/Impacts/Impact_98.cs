/// <summary>The target's whole side changes places, the dead too.</summary>
public class Impact_98 : ImpactFunBase<Impact_98>
{
    public Action Execute(Defences defences, BattleHuman t, ConfImpact confImpact)
    {
        // Block also covers a reflect, so a reflected skill moves nobody.
        if (defences.Block)
            return t.Show.Protected;
        var model = CurrentBattle.Model;
        // The places change now, and the returned action only shows them.
        BattleHuman[] moved = t.IsEnemy ? [.. ShuffleEnemies(model)] : [.. ShuffleHeroes(model)];
        return () => SkillEffects.Delayed(confImpact, () => Array.ForEach(moved, ShowMove));

        void ShowMove(BattleHuman fighter)
        {
            if (fighter is BattleEnemy enemy)
                model.RefreshEnemyPos(enemy);
            else
                (fighter.GetUI() as IHeroUnit)?.RefreshOtherPos();
            SkillEffects.Flash(confImpact, fighter);
        }
    }

    static List<BattleEnemy> ShuffleEnemies(BattleModel model)
    {
        List<BattleEnemy> enemies = [.. model.getAllEnemies()];
        // The places are copied out before the loop overwrites them on the same enemies; read
        // during it, one place could be given twice and another lost.
        var places = enemies.ConvertAll(static enemy => new
        {
            enemy.position,
            enemy.positionX,
            enemy.positionY,
        });
        model.ClearEnemyMap();
        // The fighter drawn first takes the first noted place: with places 1, 2, 3 and the draw C,
        // A, B, C gets 1, A gets 2 and B gets 3.
        foreach (var (enemy, place) in MathUtil.randomize(enemies, true).Zip(places))
        {
            enemy.position = place.position;
            enemy.positionX = place.positionX;
            enemy.positionY = place.positionY;
            // He enters the emptied map only once his new place is set.
            model.AddEnemyToMap(enemy);
        }
        model.SetNewEnemies(enemies);
        return enemies;
    }

    static List<BattleHeroData> ShuffleHeroes(BattleModel model)
    {
        // OfType drops null entries, so only places that heroes hold are dealt out.
        List<BattleHeroData> heroes = [.. model.GetAllHerosData().OfType<BattleHeroData>()];
        var positions = heroes.ConvertAll(static hero => hero.position);
        foreach (var (hero, position) in MathUtil.randomize(heroes, true).Zip(positions))
            hero.position = position;
        model.SetNewHeros(heroes);
        return heroes;
    }
}
