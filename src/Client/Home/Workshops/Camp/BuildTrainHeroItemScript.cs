/// <summary>The card of a hero who has just been trained. It stands for his kind, so it has no marks of teams.</summary>
public class BuildTrainHeroItemScript : Component
{
    public static void AddTo(Transform list) => HeroItem_New.GetHeroItem(list).SceneObject.AddComponent<BuildTrainHeroItemScript>();

    public void SetData(HeroData hero) => GetComponent<HeroItem_New>()!.IniUI(hero, OpenHeroInfoType.FromBattleResult, showteam: false);
}
