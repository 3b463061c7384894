using System.Globalization;

/// <summary>
/// For designers: turns walking paths that are laid out in a scene into rows for the path tables, on the clipboard.
/// A child named "Path_7" is the path 7, its children are the points; one named "Playstart" is where walkers begin.
/// </summary>
public class PersonPathExport : Component
{
    const string PathPrefix = "Path_";

    protected readonly Dictionary<int, List<Transform>> pathPointDict = [];

    /// <summary>Copies a row for each point: its id, x and y.</summary>
    public void GeneratePoint() =>
        Copy(
            pathPointDict.SelectMany(path =>
                path.Value.Select(
                    (point, i) => $"{PointId(path.Key, i)}\t{Number(point.LocalPosition.X)}\t{Number(point.LocalPosition.Y)}\t\r\n"
                )
            )
        );

    /// <summary>Copies a row for each path: its id, where walkers begin, and its points.</summary>
    public void GeneratePath() =>
        Copy(
            pathPointDict.Select(path =>
            {
                var start = Math.Max(0, path.Value.FindLastIndex(point => point.Name == "Playstart"));
                return $"{path.Key}\t{start}\t{string.Join(',', path.Value.Select((_, i) => PointId(path.Key, i)))}\t\r\n";
            })
        );

    protected override void OnCreate()
    {
        RegisterPaths();
        var panel = new DebugPanel(SceneObject);
        panel.AddButton(new Rect(0, 50, 230, 80), "生成路点", GeneratePoint);
        panel.AddButton(new Rect(0, 150, 230, 80), "生成路径", GeneratePath);
    }

    protected virtual void RegisterPaths()
    {
        foreach (var path in ActiveChildren(Transform))
        {
            if (!int.TryParse(path.Name.Replace(PathPrefix, ""), NumberStyles.Integer, CultureInfo.InvariantCulture, out var id))
                LogHub.Error("路径命名错误,name=" + path.Name);
            else if (!pathPointDict.TryAdd(id, ActiveChildren(path)))
                LogHub.Error("路径Id重复,id=" + id);
        }
    }

    static List<Transform> ActiveChildren(Transform parent) => parent.Children.Where(child => child.SceneObject.ActiveSelf).ToList();

    static int PointId(int path, int index) => path * 100 + index;

    static string Number(float value) => value.ToString(CultureInfo.InvariantCulture);

    static void Copy(IEnumerable<string> rows)
    {
        var text = string.Concat(rows);
        if (text == "")
        {
            LogHub.Error("没有数据.");
            return;
        }
        Device.Clipboard.Text = text;
        LogHub.Info("拷贝数据成功.");
    }
}
