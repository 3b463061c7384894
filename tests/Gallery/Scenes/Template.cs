using System.Collections;
using Orvex.Engine;

namespace Kettlehelm.Gallery;

/// <summary>A template of content/templates: "Template GameUIPrefab/StartWindow". In a window it is built anew whenever a file is saved.</summary>
sealed class Template : GalleryScene
{
    public override void Build(Transform canvas)
    {
        if (GameContent.Sources is not { } sources || Arguments is not [var name, ..])
        {
            LogHub.Error("Name a template, as it lies in content/templates, without its extension.");
            return;
        }
        ComponentTypes.Add(typeof(SyncAsset).Assembly);
        canvas.SceneObject.AddComponent<Watcher>().Watch(sources, $"{GameContent.AssetRoot}{name.ToLowerInvariant()}.prefab");
    }

    /// <summary>Looks for changed files a few times a second.</summary>
    sealed class Watcher : Component
    {
        SceneObject? shown;

        public void Watch(SourceFolder sources, string path)
        {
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
                if (!sources.Refresh())
                    return;
                var template = (SceneObject?)sources.Find(path, typeof(SceneObject));
                if (template is null)
                    LogHub.Error($"There is no template '{path}'.");
                Destroy(shown);
                shown = template?.Copy(Transform);
            }
            catch (TemplateException mistake)
            {
                LogHub.Warning(mistake.Message);
            }
        }
    }
}
