using System.Globalization;

/// <summary>Named colours, digits and time texts, and searches for objects around a place.</summary>
public static class GameUtility
{
    /// <summary>How many of the nearest objects make up a group's middle.</summary>
    public const int GroupCenterNums = 4;

    public const string ColorGreenLightStr = "#87FF7E";
    public const string ColorGreenStr = "#82CB85";
    public const string ColorRedStr = "#FE6161";
    public const string ColorWhiteStr = "#FFFFFF";
    public const string ColorNormalStr = "#474747";

    public static readonly Color NormalColor = new(0.29f, 0.23f, 0.22f);
    public static readonly Color ColorWhite = new(1, 1, 1);
    public static readonly Color ColorGreen = new(0.50980395f, 0.79607844f, 0.52156866f);
    public static readonly Color ColorGreenLight = new(0.5294118f, 1, 0.49411765f);
    public static readonly Color ColorRed = new(0.99607843f, 0.38039216f, 0.38039216f);
    public static readonly Color ColorBlue = new(0.243f, 0.609f, 0.839f);
    public static readonly Color ColorPurple = new(0.773f, 0.533f, 0.937f);
    public static readonly Color ColorOrange = new(0.941f, 0.514f, 0.243f);

    /// <summary>The number in a table's text; 0 for anything but plain digits.</summary>
    public static int ParseInt(string? intStr) =>
        int.TryParse(intStr, GlobalConstants.styleF, GlobalConstants.cultureF, out var number) ? number : 0;

    public static int getNumLength(int num) => Math.Abs((long)num).ToString(CultureInfo.InvariantCulture).Length;

    /// <summary>The digits of a positive number, the highest first.</summary>
    public static List<int> getNumGroup(int num) =>
        num < 1 ? [] : num.ToString(CultureInfo.InvariantCulture).Select(digit => digit - '0').ToList();

    /// <summary>The colour as "#RRGGBB".</summary>
    public static string GetStringColor(Color color) => $"#{(int)(color.R * 255):X2}{(int)(color.G * 255):X2}{(int)(color.B * 255):X2}";

    public static bool IsFloatNear(float one, float two) => Math.Abs(one - two) < 0.001f;

    /// <summary>Reads "x#y#z"; zero for any other number of parts.</summary>
    public static Vector3 LoadVector3ByStr(string str)
    {
        var parts = str.Split('#');
        return parts.Length == 3 ? new Vector3(Read(parts[0]), Read(parts[1]), Read(parts[2])) : Vector3.Zero;

        static float Read(string part) => float.Parse(part, NumberStyles.Float, GlobalConstants.cultureF);
    }

    /// <summary>Angles around 0, so many and so far apart, in pairs; an odd one in the middle stands last.</summary>
    public static float[] GetAngleArrayByParm(int nums, int divideangle)
    {
        var angles = new float[nums];
        var first = nums % 2 == 0 ? divideangle / 2 : divideangle;
        for (var i = 0; i + 1 < nums; i += 2)
        {
            angles[i] = first + i / 2 * divideangle;
            angles[i + 1] = -angles[i];
        }
        return angles;
    }

    /// <summary>
    /// Fills days, hours, minutes and seconds into the format; from a day on the seconds are left out, below it the days.
    /// </summary>
    public static string TimeFormatDD_HH_MM_SS(int second, string format = "dd:hh:mm:ss")
    {
        format =
            second >= 86400
                ? format[format.IndexOf("dd", StringComparison.Ordinal)..format.IndexOf("ss", StringComparison.Ordinal)]
                : format[format.IndexOf("hh", StringComparison.Ordinal)..];
        return format
            .Replace("dd", $"{second / 86400:00}")
            .Replace("hh", $"{second % 86400 / 3600:00}")
            .Replace("mm", $"{second % 3600 / 60:00}")
            .Replace("ss", $"{second % 60:00}");
    }

    /// <summary>Fills hours, minutes and seconds into the format, with the hours of whole days if asked for.</summary>
    public static string TimeFormat_HH_MM_SS(int second, string format = "hh:mm:ss", bool daytohour = false) =>
        format
            .Replace("hh", $"{(daytohour ? second : second % 86400) / 3600}")
            .Replace("mm", $"{second % 3600 / 60:00}")
            .Replace("ss", $"{second % 60:00}");

    public static string TimeFormat_MM_SS(int second, string format = "mm:ss") =>
        format.Replace("mm", $"{second / 60:00}").Replace("ss", $"{second % 60:00}");

    /// <summary>The ticks of a server time in milliseconds as local time; -1 stays -1.</summary>
    public static long GetLocalTimeTicksByTamp(long timestamp) => timestamp == -1 ? -1 : TimeHelper.JavaLongTimeToDateTime(timestamp).Ticks;

    public static void SetLayer(SceneObject go, int layer) => EngineUtil.UpdateLayer(go, layer, true);

    public static void TransformInitialize(Transform transform)
    {
        transform.LocalPosition = Vector3.Zero;
        transform.LocalAngles = Vector3.Zero;
        transform.LocalScale = Vector3.One;
    }

    /// <summary>Moves an object below another one with the same local placement as before.</summary>
    public static void TransformChangeParent(Transform son, Transform parent)
    {
        var position = son.LocalPosition;
        var scale = son.LocalScale;
        var angles = son.LocalAngles;
        son.SetParent(parent);
        son.LocalPosition = position;
        son.LocalScale = scale;
        son.LocalAngles = angles;
    }

    /// <summary>The active objects with a tag within a distance.</summary>
    public static List<Transform> getObjsByDisClrcle(Transform searcher, string targetName, float dis) =>
        Orvex
            .Engine.Scene.Roots.SelectMany(root => root.SceneObject.GetComponentsBelow<Transform>())
            .Where(target => target.SceneObject.Tag == targetName && Distance(searcher, target) <= dis)
            .ToList();

    /// <summary>Of the objects within a distance, those within an angle of where the searcher looks.</summary>
    public static List<Transform> getObjsByDisAndAngle(Transform searcher, string targetName, float dis, float angle)
    {
        var forward = Vector3.Transform(Vector3.UnitZ, searcher.Rotation);
        return getObjsByDisClrcle(searcher, targetName, dis)
            .FindAll(target =>
            {
                var way = Vector3.Normalize(target.Position - searcher.Position);
                return Math.Acos(Math.Clamp(Vector3.Dot(forward, way), -1, 1)) * 180 / Math.PI < angle;
            });
    }

    /// <summary>The nearest of the objects, or null without any.</summary>
    public static Transform? getMinTransform(Transform src, List<Transform> searcher) => searcher.MinBy(target => Distance(src, target));

    /// <summary>Sorts the objects by distance and answers the middle of the nearest ones.</summary>
    public static Vector3 getCircleCenter(Transform src, List<Transform> searcher)
    {
        searcher.Sort((one, other) => Distance(src, one).CompareTo(Distance(src, other)));
        var nearest = searcher.Take(GroupCenterNums).ToList();
        return nearest.Aggregate(Vector3.Zero, (sum, target) => sum + target.Position) / Math.Max(1, nearest.Count);
    }

    /// <summary>The picture in a file, or null.</summary>
    public static Texture? LoadTextureByIO(string path)
    {
        try
        {
            return Texture.Decode(File.ReadAllBytes(path), System.IO.Path.GetFileNameWithoutExtension(path));
        }
        catch (Exception e)
        {
            LogHub.Error(e.ToString());
            return null;
        }
    }

    /// <summary>The text in a file, or the empty text.</summary>
    public static string LoadTxtByIO(string path) => File.Exists(path) ? File.ReadAllText(path) : "";

    static float Distance(Transform one, Transform other) => Vector3.Distance(one.Position, other.Position);
}
