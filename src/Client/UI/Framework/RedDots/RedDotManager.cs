/// <summary>Counts what is new for the player, by kind, and keeps the badges that show it.</summary>
public class RedDotManager : Singleton<RedDotManager>
{
    public const int Replace = 0;
    public const int Raise = 1;
    public const int Lower = -1;
    const int Largest = 99;

    readonly Dictionary<int, int> pointNumDict = [];
    readonly Dictionary<int, List<RedDot>> pointObjDict = [];
    readonly Dictionary<int, List<int>> groupDic = [];

    /// <summary>The count of a kind, or the sum of a group's members; 99 at most.</summary>
    public int GetPoint(int type) =>
        Math.Min(groupDic.TryGetValue(type, out var members) ? members.Sum(GetPoint) : pointNumDict.GetValueOrDefault(type), Largest);

    /// <param name="state"><see cref="Raise"/> or <see cref="Lower"/> changes the count of the kind by the number.</param>
    public void SetPoint(int type, int num, int state = Replace)
    {
        if (pointNumDict.TryGetValue(type, out var old))
            pointNumDict[type] = state switch
            {
                Lower => Math.Max(old - num, 0),
                Replace => num,
                Raise => old + num,
                _ => old,
            };
        else if (state != Lower)
            pointNumDict[type] = num;
        foreach (var (shown, badges) in pointObjDict)
        {
            if (shown != type && !groupDic.ContainsKey(shown))
                continue;
            var count = GetPoint(shown);
            foreach (var badge in badges)
                if (badge != null)
                    badge.RefreshPoint(count);
        }
    }

    /// <summary>Puts every dot out.</summary>
    public void ResetPoints()
    {
        foreach (var type in pointNumDict.Keys.ToArray())
            SetPoint(type, 0);
    }

    /// <summary>Makes a kind the sum of others. A group must not contain itself.</summary>
    public void AddGroup(int type, List<int> list) => groupDic[type] = list;

    public void AddPoint(int type, RedDot redDot)
    {
        if (!pointObjDict.TryGetValue(type, out var badges))
            pointObjDict[type] = badges = [];
        redDot.SetData(type);
        redDot.RefreshPoint(GetPoint(type));
        badges.Add(redDot);
    }

    public void RemovePoint(int type, RedDot redDot)
    {
        if (pointObjDict.TryGetValue(type, out var badges) && badges.FindIndex(b => b == redDot) is >= 0 and var index)
            badges.RemoveAt(index);
    }

    /// <summary>Forgets counts and badges; groups stay.</summary>
    public new void Clear()
    {
        pointNumDict.Clear();
        pointObjDict.Clear();
    }
}
