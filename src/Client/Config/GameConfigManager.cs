using System.Reflection;
using System.Text.Json;

/// <summary>Holds the one <see cref="GameConfig"/> of the process, read from the package on first use.</summary>
public class GameConfigManager
{
    const string Resource = "Resources/GameConfig.txt";

    static readonly JsonSerializerOptions Json = new() { IncludeFields = true, WriteIndented = true };

    static GameConfig? instance;
    static Dictionary<FieldInfo, FieldInfoDescAttribute>? gameConfigFieldInfoDictionary;

    /// <summary>The folder in which a tool edits the configuration; null while the game runs.</summary>
    public static string? EditedProject { get; set; }

    public static GameConfig Instance
    {
        get
        {
            if (instance == null)
                Read();
            return instance!;
        }
    }

    /// <summary>The fields that a tool offers for editing, in their order.</summary>
    public static Dictionary<FieldInfo, FieldInfoDescAttribute> GameConfigFieldInfoDictionary =>
        gameConfigFieldInfoDictionary ??= typeof(GameConfig)
            .GetFields(BindingFlags.Public | BindingFlags.Instance)
            .Where(choice => choice.IsDefined(typeof(FieldInfoDescAttribute)))
            .ToDictionary(choice => choice, choice => choice.GetCustomAttribute<FieldInfoDescAttribute>()!);

    /// <summary>Reads the configuration anew. Without one every field has its default.</summary>
    public static void Read()
    {
        var path = Path.Combine(Folders.Shipped, Resource);
        var text = File.Exists(path) ? File.ReadAllText(path) : "";
        if (text.Length > 0)
        {
            instance = JsonSerializer.Deserialize<GameConfig>(text, Json)!;
            return;
        }
        if (EditedProject == null)
            LogHub.Error("游戏配置未初始化,请停止运行游戏,点击菜单项 游戏配置/Window 选择服务器地址,并点击确定来生成游戏配置");
        instance = new GameConfig();
    }

    /// <summary>Writes the configuration into the edited project. Not for the running game.</summary>
    public static void Save()
    {
        if (EditedProject == null)
            EventHelper.DoException("写入游戏配置环境错误");
        else if (instance != null)
            SafeFile.WriteAllText(Path.Combine(EditedProject, "Assets", Resource), JsonSerializer.Serialize(instance, Json));
    }
}
