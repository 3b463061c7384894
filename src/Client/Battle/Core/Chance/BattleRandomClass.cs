using System.Text;

/// <summary>Why a draw was made from the battle's random stream, with the names of the values that explain it.</summary>
public class BattleRandomClass
{
    public int reason;
    public string typeName;
    public List<string> keys;

    public BattleRandomClass(int reason, string typeName, params string[] paramKeys)
    {
        this.reason = reason;
        this.typeName = typeName;
        keys = [.. paramKeys];
    }

    public string getTypeName() => typeName;

    /// <summary>The text of one draw for the log; empty when the draw has no values.</summary>
    public string builtStr(object[]? args)
    {
        if (args is not { Length: > 0 })
            return "";
        var text = new StringBuilder().Append(reason).Append(':').Append(typeName).Append(" [");
        for (var i = 0; i < keys.Count && i < args.Length; i++)
            text.Append(i > 0 ? " ," : "").Append(keys[i]).Append('=').Append(args[i]);
        return text.Append(']').ToString();
    }
}
