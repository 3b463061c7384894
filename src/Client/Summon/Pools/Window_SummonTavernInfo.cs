/// <summary>The tavern, where a secret hero may come.</summary>
public class Window_SummonTavernInfo : PoolWindow
{
    protected override int OddsSections => 3;

    protected override (string Title, string Text)? DetailsTip => (TextOf("summon_rank_func_title"), TextOf("summon_rank_func_desc"));
}
