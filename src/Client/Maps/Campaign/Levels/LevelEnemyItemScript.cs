/// <summary>The head of a monster that waits in a level. A tap tells its name and its skill.</summary>
public class LevelEnemyItemScript : Component
{
    public Image Image_Head = null!;
    public Image Image_Bg = null!;
    public Image Image_Relation = null!;
    public Image Image_Element = null!;
    public GameButton GameButton_Bg = null!;

    ConfMonster m_ConfMonster = null!;
    bool m_IsBoss;

    public void SetData(ConfMonster confMonster, bool isBoss)
    {
        m_ConfMonster = confMonster;
        m_IsBoss = isBoss;
        Image_Head.SetSprite(IconType.MonsterIcon, confMonster.icon);
        if (ConfRelation.Get(confMonster.relation) is { } element)
        {
            Image_Relation.SetSprite(IconType.HeroFrame, element.cardFrameImage);
            Image_Element.SetSprite(IconType.HeroTypeIcon, element.cardIElement);
            Image_Bg.SetSprite(IconType.HeroFrame, element.monsterAvatarBg);
        }
        // Window_LevelInfoScript reuses its cells and hides them before each filling, so a cell
        // has to show itself again here.
        SceneObject.SetActive(true);
    }

    protected override void OnCreate() => GameButton_Bg.onEnableClick.Add(OnClickButtonBg);

    void OnClickButtonBg()
    {
        var monster = m_ConfMonster;
        // A skill id below 1 stands for no skill, and the tip gives the name alone. An id of 1 or
        // more that has no row opens no tip.
        if (monster.specialSkill < 1)
            TipManager.ShowCommonTip(TextOf(monster.name), "", Above(1.3f));
        else if (ConfSkill.Get(monster.specialSkill) is { } skill)
            TipManager.ShowMonsterSkill(monster, skill, Above(1));

        // Above a boss the tip stands 1.2 higher in either case; above others it is 1.3 for a name
        // and 1 for a skill.
        Vector2 Above(float height) => new(Transform.Position.X, Transform.Position.Y + (m_IsBoss ? 1.2f : height));
    }
}
