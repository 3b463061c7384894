/// <summary>Summons data3 minions: with data1 1 of the row data2, with data1 3 each of data2, data4 or data5 by a draw.</summary>
public class Impact_49 : SummoningImpact<Impact_49>
{
    const int Fixed = 1;
    const int OneOfThree = 3;

    public Action? Execute(BattleHuman t, ConfImpact confImpact, BattleHuman mine)
    {
        if (!t.IsCanSummonMinion())
            return t.Show.Protected;
        // A SUMMON_MINION_RESIST impact passes with any data1; unless that is 3, its minions are
        // of data2.
        if (confImpact.data1 is not (Fixed or OneOfThree) && confImpact.type != ImpactType.SUMMON_MINION_RESIST)
            return null;
        // NextRow goes in as a function, so that each minion makes its own draw.
        return Summon(t, confImpact, mine, confImpact.data3, () => NextRow(t, confImpact, mine));
    }

    static int NextRow(BattleHuman t, ConfImpact row, BattleHuman mine)
    {
        // With data1 3 but data4 or data5 at 0, data2 is taken without a draw.
        if (row is not { data1: OneOfThree, data4: > 0, data5: > 0 })
            return row.data2;
        // A draw of 32 gives data2, 33 gives data4 and 66 gives data5.
        return RandomBattle.GetRandomValue(
            BattleConstants.BASE_HIT,
            BattleRandomType.RANDOM_SUMMON_MINION,
            mine.position,
            t.position
        ) switch
        {
            < 33 => row.data2,
            < 66 => row.data4,
            _ => row.data5,
        };
    }
}
