/*
 * Checks when the engine calls a component's life cycle methods, how objects are copied and
 * destroyed, and how routines and delayed calls run. Small components write each call into a
 * static list, and the tests compare that list after every change of state or frame. Because the
 * lists outlast a single test, a test clears them before it begins to count. Some calls come at
 * once, on activation for example, and others only within EngineLoop.Step, so the place of each
 * step matters.
 */
using System.Collections;
using Orvex.Engine;

namespace Kettlehelm.Engine.Tests;

public class LifeCycleTests : EngineTest
{
    class Recorder : Component
    {
        public static readonly List<string> Log = [];
        public string Label = "";

        /// <summary>
        /// The field is private, so the copy test can only find its 7 again if the engine copies
        /// fields marked like this one.
        /// </summary>
        [Stored]
        int kept;
        public Recorder? Friend;

        public int Kept
        {
            get => kept;
            set => kept = value;
        }

        protected internal override void OnCreate() => Log.Add(Label + " create");

        protected internal override void OnEnable() => Log.Add(Label + " enable");

        protected internal override void OnStart() => Log.Add(Label + " start");

        protected internal override void OnUpdate() => Log.Add(Label + " update");

        /// <summary>The engine must not take it for its own call.</summary>
        public void OnUpdate(string reason) => Log.Add(reason);

        protected internal override void OnDisable() => Log.Add(Label + " disable");

        protected internal override void OnDestroy() => Log.Add(Label + " destroy");

        /// <summary>
        /// Reading also empties the log, so each comparison covers just what happened since the
        /// previous one.
        /// </summary>
        public static string Take()
        {
            var log = string.Join(", ", Log);
            Log.Clear();
            return log;
        }
    }

    [Fact]
    public void A_component_lives_while_its_object_is_active()
    {
        Recorder.Log.Clear();
        var parent = new SceneObject("parent");
        parent.SetActive(false);
        var recorder = new SceneObject("child", parent.Transform).AddComponent<Recorder>();
        recorder.Label = "a";
        EngineLoop.Step(0.1f);
        // Under an inactive parent not even the creation call comes, although the component exists
        // and a frame has passed.
        Assert.Equal("", Recorder.Take());

        parent.SetActive(true);
        // Creation and enabling happen inside SetActive itself; the start waits for the next frame
        // and comes before the first update.
        Assert.Equal("a create, a enable", Recorder.Take());
        EngineLoop.Step(0.1f);
        Assert.Equal("a start, a update", Recorder.Take());

        recorder.Enabled = false;
        EngineLoop.Step(0.1f);
        Assert.Equal("a disable", Recorder.Take());

        EngineObject.Destroy(parent);
        // Destroy only marks the object, which lives on until the next step; DestroyNow, used
        // further down, doesn't wait.
        Assert.False(recorder.IsDestroyed);
        EngineLoop.Step(0.1f);
        // No second "disable" is heard, since the component had already been switched off.
        Assert.Equal("a destroy", Recorder.Take());
        // The variable still holds a reference; the comparison with null is true because the
        // component has been destroyed.
        Assert.True(recorder == null);
        Assert.Empty(Scene.Roots);
    }

    [Fact]
    public void Who_never_was_active_hears_nothing_of_the_end()
    {
        Recorder.Log.Clear();
        var obj = new SceneObject();
        obj.SetActive(false);
        obj.AddComponent<Recorder>();
        EngineObject.DestroyNow(obj);
        Assert.Equal("", Recorder.Take());
    }

    [Fact]
    public void A_copy_has_its_own_references_and_runs_only_when_it_is_complete()
    {
        var template = new SceneObject("cell", isTemplate: true);
        var first = template.AddComponent<Recorder>();
        var below = new SceneObject("inner", isTemplate: true);
        below.Transform.SetParent(template.Transform, keepWorld: false);
        below.Transform.LocalPosition = new(3, 4, 0);
        first.Label = "copy";
        first.Kept = 7;
        first.Friend = below.AddComponent<Recorder>();
        // Whatever building the template may have logged is dropped, so that only the copy's calls
        // are compared.
        Recorder.Log.Clear();

        var copy = template.Copy();
        var copied = copy.GetComponent<Recorder>()!;
        Assert.Equal("cell(Clone)", copy.Name);
        // The label is already set in the first call, so values are copied before anything runs.
        // The inner recorder has no label, which leaves the double spaces.
        Assert.Equal("copy create, copy enable,  create,  enable", Recorder.Take());
        Assert.Equal(7, copied.Kept);
        // A reference to something inside the template must point to its counterpart inside the
        // copy, not back into the template.
        Assert.Same(copy.Transform.GetChild(0).SceneObject, copied.Friend!.SceneObject);
        Assert.Equal(new(3, 4, 0), copied.Friend.Transform.LocalPosition);
    }

    [Fact]
    public void Routines_wait_for_what_they_yield_and_end_with_their_object()
    {
        var host = new SceneObject().AddComponent<Camera>();
        var log = new List<string>();
        host.StartRoutine(Steps());
        // StartRoutine runs up to the first yield at once, without a frame.
        Assert.Equal(["begin"], log);
        EngineLoop.Run(1.2f, 0.1f);
        // The inner routine resumes in frame 2, at 0.2 seconds; one more second ends at 1.2, the
        // full length of the run.
        Assert.Equal(["begin", "frame 1", "end of frame 1", "inner", "seconds"], log);
        host.StartRoutine(Steps());
        host.SceneObject.SetActive(false);
        host.SceneObject.SetActive(true);
        EngineLoop.Run(1);
        // The second routine adds only its "begin", the sixth entry. Switching the object off ends
        // it for good, and switching it on again doesn't resume it.
        Assert.Equal(6, log.Count);

        IEnumerator Steps()
        {
            log.Add("begin");
            yield return null;
            log.Add($"frame {Clock.FrameCount}");
            yield return Wait.EndOfFrame;
            log.Add($"end of frame {Clock.FrameCount}");
            yield return Inner();
            yield return Wait.Seconds(1);
            log.Add("seconds");
        }

        IEnumerator Inner()
        {
            yield return null;
            log.Add("inner");
        }
    }

    class Late : Component
    {
        public static readonly List<string> Log = [];

        protected internal override void OnStart() => Log.Add("start");

        protected internal override void OnLateUpdate() => Log.Add("late update");

        /// <summary>
        /// Destroys the owner while this component is itself being destroyed, so the engine has to
        /// bear the nested call.
        /// </summary>
        protected internal override void OnDestroy() => EngineObject.DestroyNow(SceneObject);
    }

    class Maker : Component
    {
        protected internal override void OnUpdate()
        {
            if (SceneObject.GetComponent<Late>() == null)
                SceneObject.AddComponent<Late>();
        }
    }

    [Fact]
    public void Who_comes_within_a_frame_starts_before_its_first_call_and_may_end_its_object_with_itself()
    {
        Late.Log.Clear();
        var obj = new SceneObject();
        obj.AddComponent<Maker>();
        EngineLoop.Step(0.1f);
        Assert.Equal(["start", "late update"], Late.Log);
        EngineObject.DestroyNow(obj.GetComponent<Late>());
        Assert.Empty(Scene.Roots);
    }

    [Fact]
    public void A_failing_component_doesnt_stop_the_others()
    {
        var ran = 0;
        var host = new SceneObject().AddComponent<Camera>();
        // The enumerator of an array serves as a routine with a single wait, whose condition
        // throws.
        host.StartRoutine(new[] { Wait.Until(() => throw new InvalidOperationException("no answer")) }.GetEnumerator());
        host.CallLater(() => throw new InvalidOperationException("broken"), 0);
        host.CallLater(() => ran++, 0, repeat: 0.1f);
        EngineLoop.Run(0.35f, 0.05f);
        // Calls 0.1 apart fit three or four times into 0.35 seconds, depending on how the steps
        // and their rounding fall.
        Assert.InRange(ran, 3, 4);
        Assert.Equal(["InvalidOperationException: no answer", "InvalidOperationException: broken"], TakeErrors());
    }
}
