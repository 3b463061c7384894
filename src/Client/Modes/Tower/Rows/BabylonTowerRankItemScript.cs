/// <summary>A climber in the tower's ranking, with their floor under their name.</summary>
public class BabylonTowerRankItemScript : Component
{
    public Text Text_Floor = null!;

    public void SetData(DHumanBabelRankingInfo climber, Action callback)
    {
        var look = new PlayerLook(climber.name, climber.icon, climber.avatarInfo, climber.medal, climber.level);
        GetComponent<RankingRow>()!.Show(climber.ranking, look, ScoreText.Of(climber.score), climber.id, callback);
        Text_Floor.SceneObject.SetActive(true);
        Text_Floor.SetI18N("babylon_tower_floor_txt", climber.floor);
    }
}
