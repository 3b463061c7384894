/*
 * Shows one template and builds it again when its source changes. Build works out the path and
 * hands it to a Watcher on the canvas. Watch shows the template at once and starts Look, which
 * calls Show again every 0.3 seconds; Show replaces the copy and fills in the given texts.
 */
using System.Collections;
using Orvex.Engine;

namespace Kettlehelm.Gallery;

/// <summary>
/// A template of content/templates: "Template GameUIPrefab/StartWindow". "Text_Title=Hello" behind it fills a text as code would.
/// In a window it is built anew whenever a file is saved.
/// </summary>
sealed class Template : GalleryScene
{
    public override void Build(Transform canvas)
    {
        if (GameContent.Sources is not { } sources || Arguments is not [var name, .. var texts])
        {
            LogHub.Error("Name a template, as it lies in content/templates, without its extension.");
            return;
        }
        GameContent.LoadTexts();
        canvas.SceneObject.AddComponent<Watcher>().Watch(sources, $"{GameContent.AssetRoot}{name.ToLowerInvariant()}.prefab", texts);
    }

    /// <summary>Looks for changed files a few times a second.</summary>
    sealed class Watcher : Component
    {
        SceneObject? shown;
        string[] texts = [];

        public void Watch(SourceFolder sources, string path, string[] texts)
        {
            this.texts = texts;
            Show(sources, path);
            StartRoutine(Look(sources, path));
        }

        IEnumerator Look(SourceFolder sources, string path)
        {
            while (true)
            {
                yield return Wait.RealSeconds(0.3f);
                Show(sources, path);
            }
        }

        void Show(SourceFolder sources, string path)
        {
            try
            {
                // Guards the first call from Watch as well: nothing is built until Refresh reports
                // a change.
                if (!sources.Refresh())
                    return;
                var template = (SceneObject?)sources.Find(path, typeof(SceneObject));
                if (template is null)
                    LogHub.Error($"There is no template '{path}'.");
                // Runs after Find, so a mistake thrown while reading leaves the previous copy in
                // place. A missing template still removes it, and each text then logs an error.
                Destroy(shown);
                shown = template?.Copy(Transform);
                foreach (var text in texts)
                    Fill(text);
            }
            catch (TemplateException mistake)
            {
                // Caught within Show, so the loop in Look goes on and the next save gets its turn.
                LogHub.Warning(mistake.Message);
            }
        }

        /// <summary>
        /// Splits at the first '=', so "Text_Title=a=b" sets "a=b". A text without '=' makes the
        /// slice throw.
        /// </summary>
        void Fill(string text)
        {
            var path = text[..text.IndexOf('=')];
            var content = text[(text.IndexOf('=') + 1)..];
            if (shown?.Transform.Find(path)?.GetComponent<Text>() is { } found)
                found.Content = content;
            else
                LogHub.Error($"There is no text '{path}'.");
        }
    }
}
