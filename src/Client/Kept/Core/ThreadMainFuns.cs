/// <summary>Callbacks that their owner runs in one pass. One thread only.</summary>
public class ThreadMainFuns : Singleton<ThreadMainFuns>
{
    readonly List<Action?> AbilityList = [];

    public void AddAbilityFun(Action? fun) => AbilityList.Add(fun);

    /// <summary>Runs and drops them all, those that are added meanwhile too.</summary>
    public void RunAbilityFun()
    {
        for (var i = 0; i < AbilityList.Count; i++)
            EventHelper.Instance.Do(AbilityList[i]);
        AbilityList.Clear();
    }
}
