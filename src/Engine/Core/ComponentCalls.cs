/*
 * Reflects once per component type on which callbacks it overrides, and files each component in
 * the matching call lists, which EngineLoop runs phase by phase. Enter and Leave use the same
 * cached Wants, so a component leaves exactly the phase lists it joined. One that has not started
 * also joins the start list, which is drained before each fixed update, update and late update.
 * Calls go through Guard, so an exception is logged and the rest of the list still runs.
 */
using System.Reflection;

namespace Orvex.Engine;

/// <summary>Keeps the live components in lists by what they override, so that a frame only visits those that want it.</summary>
static class ComponentCalls
{
    /// <summary>
    /// Powers of two, so that one value can hold several: overriding OnUpdate and OnLateUpdate
    /// gives 1 | 2 = 3.
    /// </summary>
    [Flags]
    enum Wants
    {
        None = 0,
        Update = 1,
        LateUpdate = 2,
        FixedUpdate = 4,
        PauseOrQuit = 8,
    }

    static readonly Dictionary<Type, Wants> wantsByType = [];
    static readonly CallList update = new();
    static readonly CallList lateUpdate = new();
    static readonly CallList fixedUpdate = new();
    static readonly CallList pauseOrQuit = new();
    static readonly CallList start = new();

    public static void Enter(Component component)
    {
        if (!component.Started)
            start.Add(component);
        var wants = WantsOf(component.GetType());
        if (wants.HasFlag(Wants.Update))
            update.Add(component);
        if (wants.HasFlag(Wants.LateUpdate))
            lateUpdate.Add(component);
        if (wants.HasFlag(Wants.FixedUpdate))
            fixedUpdate.Add(component);
        if (wants.HasFlag(Wants.PauseOrQuit))
            pauseOrQuit.Add(component);
    }

    public static void Leave(Component component)
    {
        // The start list keeps its entry; Start checks Live when the turn comes and passes over a
        // component that has left.
        var wants = WantsOf(component.GetType());
        if (wants.HasFlag(Wants.Update))
            update.Remove(component);
        if (wants.HasFlag(Wants.LateUpdate))
            lateUpdate.Remove(component);
        if (wants.HasFlag(Wants.FixedUpdate))
            fixedUpdate.Remove(component);
        if (wants.HasFlag(Wants.PauseOrQuit))
            pauseOrQuit.Remove(component);
    }

    public static void Start() =>
        start.Drain(static c =>
        {
            if (!c.Live || c.Started)
                return;
            // Set before the call, so that an OnStart that throws is not run again when the
            // component next becomes live.
            c.Started = true;
            c.OnStart();
        });

    public static void Update() => Run(update, static c => c.OnUpdate());

    public static void LateUpdate() => Run(lateUpdate, static c => c.OnLateUpdate());

    public static void FixedUpdate() => Run(fixedUpdate, static c => c.OnFixedUpdate());

    /// <summary>
    /// Does not drain the start list first, so a component can hear of a pause before its OnStart.
    /// </summary>
    public static void Pause(bool paused)
    {
        if (paused)
            pauseOrQuit.Run(static c => c.OnPause(true));
        else
            pauseOrQuit.Run(static c => c.OnPause(false));
    }

    public static void Quit() => pauseOrQuit.Run(static c => c.OnQuit());

    public static void Clear()
    {
        foreach (var list in new[] { update, lateUpdate, fixedUpdate, pauseOrQuit, start })
            list.Clear();
    }

    /// <summary>Who came since the last phase starts first.</summary>
    static void Run(CallList list, Action<Component> call)
    {
        Start();
        list.Run(call);
    }

    static Wants WantsOf(Type type)
    {
        if (wantsByType.TryGetValue(type, out var wants))
            return wants;
        if (Overrides(type, nameof(Component.OnUpdate)))
            wants |= Wants.Update;
        if (Overrides(type, nameof(Component.OnLateUpdate)))
            wants |= Wants.LateUpdate;
        if (Overrides(type, nameof(Component.OnFixedUpdate)))
            wants |= Wants.FixedUpdate;
        // One list serves both calls: a type that overrides only OnQuit is also visited on a
        // pause, where it runs the empty base method.
        if (Overrides(type, nameof(Component.OnPause)) || Overrides(type, nameof(Component.OnQuit)))
            wants |= Wants.PauseOrQuit;
        return wantsByType[type] = wants;
    }

    /// <summary>Methods of the component's own may have the same name and other arguments.</summary>
    static bool Overrides(Type type, string method) =>
        type.GetMember(method, MemberTypes.Method, BindingFlags.Instance | BindingFlags.NonPublic | BindingFlags.Public)
            .Cast<MethodInfo>()
            .Any(static m => m.DeclaringType != typeof(Component) && m.GetBaseDefinition().DeclaringType == typeof(Component));

    /// <summary>Components in the order in which they became live. They may come and go while the list runs.</summary>
    sealed class CallList
    {
        readonly List<Component?> items = [];
        readonly Dictionary<Component, int> places = new(ReferenceEqualityComparer.Instance);
        int gaps;
        bool running;

        public void Add(Component component)
        {
            // Must come before items.Add, because items.Count is then still the index the
            // component will get.
            if (places.TryAdd(component, items.Count))
                items.Add(component);
        }

        public void Remove(Component component)
        {
            if (!places.Remove(component, out var place))
                return;
            // Leaves a gap instead of shifting the list, so that the stored places and the index
            // of a running loop stay right.
            items[place] = null;
            gaps++;
        }

        /// <summary>Calls everyone who was there at the beginning and still is.</summary>
        public void Run(Action<Component> call)
        {
            var outermost = !running;
            running = true;
            // Newcomers land at or beyond this count and wait for the next run. The loop also
            // tests items.Count because a call may clear the list.
            var count = items.Count;
            for (var i = 0; i < count && i < items.Count; i++)
                if (items[i] is { } component)
                    Guard.Run(call, component);
            // A run nested in another must not compact, since that would move items under the
            // outer loop's index.
            if (!outermost)
                return;
            running = false;
            // With 100 slots, 25 gaps are left alone and 26 trigger compaction; a list with 16
            // gaps or fewer is never compacted.
            if (gaps > 16 && gaps > items.Count / 4)
                Compact();
        }

        /// <summary>Calls everyone, those who join meanwhile too, and forgets them.</summary>
        public void Drain(Action<Component> call)
        {
            for (var i = 0; i < items.Count; i++)
                if (items[i] is { } component)
                    Guard.Run(call, component);
            Clear();
        }

        public void Clear()
        {
            items.Clear();
            places.Clear();
            gaps = 0;
        }

        void Compact()
        {
            // Keeps the order of the rest, so only their indices need rewriting; Remove has
            // already dropped the keys of the gaps.
            items.RemoveAll(static c => c is null);
            gaps = 0;
            for (var i = 0; i < items.Count; i++)
                places[items[i]!] = i;
        }
    }
}
