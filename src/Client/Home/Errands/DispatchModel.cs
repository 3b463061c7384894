/// <summary>The errands that the player's heroes can go on.</summary>
public class DispatchModel : Singleton<DispatchModel>, IPlayerData
{
    /// <summary>The errand for which heroes are being chosen.</summary>
    public class UIModelData
    {
        /// <summary>A hero's id for each place; 0 for an empty one.</summary>
        public int[] HeroPosData = [];

        /// <summary>One of this hero's kind has a place already.</summary>
        public bool HasSameHeroDisplay(HeroData hero) =>
            HeroPosData.Any(id => HeroModel.Instance.GetDataByKey(id)?.ConfHero.sn == hero.ConfHero.sn);
    }

    public List<DispatchTask> TaskList { get; set; } = [];

    public UIModelData UIModel { get; } = new();

    public bool IsUseInOtherTask(int heroId) => TaskList.Exists(task => task.Heroes.Contains(heroId));

    void IPlayerData.ClearData() => TaskList = [];
}
