using System.Reflection;

namespace Orvex;

/// <summary>Loads the patch into the running game and takes it out again. Main thread only.</summary>
public static class hotMgr
{
    public const BindingFlags bindingFlags = BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic;

    /// <summary>The file name of the patch.</summary>
    public const string ResName = "heromaterial.bundle";

    const string EntryClass = "hot.hotApp";
    static MethodInfo? msgParserMethod;

    /// <summary>The way to classes that only the patch has; none while no patch is loaded.</summary>
    public static PatchDomain? appdomain { get; private set; }

    /// <summary>The patch's entry class.</summary>
    public static RefType? RefType { get; private set; }

    /// <summary>The patch classes that replace methods or have start hooks, as the entry class names them.</summary>
    public static List<Type>? AllTypes { get; private set; }

    /// <summary>The slots that hold methods of the patch.</summary>
    public static HashSet<FieldInfo> Fields { get; } = [];

    /// <summary>The patch's method that reads messages which only the patch knows; see <see cref="ParseMessage"/>.</summary>
    /// <exception cref="KeyNotFoundException">The patch has none.</exception>
    public static MethodInfo MsgParserMethod =>
        msgParserMethod ??=
            appdomain?.Find("HotMsg.MsgParser") is { } parser && PatchDomain.Method(parser, "Parse", 2) is { } parse
                ? parse
                : throw new KeyNotFoundException("The patch has no HotMsg.MsgParser with a method Parse.");

    /// <summary>Lets the patch read a message that the game has no class for.</summary>
    public static msg_base? ParseMessage(int id, ReadOnlyMemory<byte> body) =>
        (msg_base?)MsgParserMethod.Invoke(null, BindingFlags.DoNotWrapExceptions, null, [id, new MemoryStream(body.ToArray())], null);

    /// <summary>Loads the patch and puts its methods in place. It always returns: a patch that fails is logged and fills no slot.</summary>
    /// <param name="loader">Not used; the patch comes from the folders of the game.</param>
    public static void Init(IResLoad? loader = null)
    {
        if (appdomain != null)
        {
            LogHub.Info("[hotMgr] Init appdomain is not null");
            return;
        }
        ResLoad.Set(new PlatformResLoad());
        InitHotModule();
        try
        {
            Apply();
        }
        catch (Exception e)
        {
            L.LogException(e);
            ClearSlots();
        }
    }

    /// <summary>Takes the patch out: the game's own methods run again.</summary>
    public static void ReleaseAll()
    {
        if (appdomain == null)
            return;
        ResLoad.Set(null);
        RefType?.TryInvokeMethod("ReleaseAll");
        InitByProperty(typeof(AutoInitAndRelease), "Release");
        ClearSlots();
        Help.ReleaseAll();
        BinarySerializable.Release();
        AllTypes = null;
        RefType = null;
        msgParserMethod = null;
        appdomain.Unload();
        appdomain = null;
        GC.Collect();
    }

    /// <summary>Fills one slot by hand, or empties it when there is no method. The patch itself must empty it again.</summary>
    public static bool ReplaceField(Type type, string slotName, MethodInfo? method)
    {
        var slot = type.GetField(slotName, bindingFlags);
        if (slot == null || method is { IsStatic: false })
            return false;
        slot.SetValue(null, method == null ? null : new DelegateBridge(method));
        return true;
    }

    /// <summary>The same by the name of the game method.</summary>
    public static bool ReplaceFunc(Type type, string methodName, MethodInfo? method) =>
        ReplaceField(type, ReplaceFunction.SlotPrefix + methodName, method);

    /// <summary>Visits the patch classes that carry the attribute.</summary>
    public static void FindAttribute(Type attribute, Action<Type> action)
    {
        foreach (var type in AllTypes ?? [])
        {
            foreach (var _ in type.GetCustomAttributes(attribute, false))
                action(type);
        }
    }

    /// <summary>Reads the patch and learns its types; no method is replaced yet.</summary>
    public static void InitHotModule()
    {
        LogHub.Info("[hotMgr] InitHotModule");
        appdomain = new PatchDomain();
        try
        {
            using var image = ResLoad.GetStream(ResName);
            if (image != null)
                appdomain.LoadAssembly(image);
        }
        catch (Exception e)
        {
            L.LogException(e);
        }
        Help.Init();
    }

    static void Apply()
    {
        RefType = new RefType(EntryClass);
        var names = RefType.TryInvokeMethodReturn("GetTypeNeedFixed") as IEnumerable<string>;
        AllTypes = [.. (names ?? []).Select(appdomain!.Find).OfType<Type>()];
        Replacements.AutoReplace(AllTypes, Fields);
        InitByProperty(typeof(AutoInitAndRelease), "Init");
        RefType.TryInvokeMethod("Init");
    }

    // One failing hook must not keep the others from running.
    static void InitByProperty(Type attribute, string name) => FindAttribute(attribute, type =>
        {
            if (PatchDomain.Method(type, name, 0) is not { IsStatic: true } hook)
                return;
            try
            {
                hook.Invoke(null, null);
            }
            catch (TargetInvocationException) { }
        });

    static void ClearSlots()
    {
        foreach (var slot in Fields)
            slot.SetValue(null, null);
        Fields.Clear();
    }
}
