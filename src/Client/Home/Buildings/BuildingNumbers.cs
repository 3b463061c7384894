using Orvex.UI;

/// <summary>The lines of a building's window: what a level holds and makes, and what the next one adds.</summary>
static class BuildingNumbers
{
    const int Lines = 4;

    /// <summary>Fills the lines below the object, or its text for a building without numbers.</summary>
    /// <param name="next">Null to show the present level only.</param>
    public static void Show(Transform section, ConfBuilding now, ConfBuilding? next)
    {
        var kind = ConfBuildingClass.Get(now.buildingClass);
        var labels = next == null ? kind?.moreDesc : kind?.upgradeDesc;
        var last = next ?? now;
        (int Label, int Resource, int Now, int Next)[] numbers =
        [
            (0, now.storedResource1Type, now.maxStoredResource1, last.maxStoredResource1),
            (0, now.storedResource2Type, now.maxStoredResource2, last.maxStoredResource2),
            (1, now.producesResource1, now.resource1PerHour, last.resource1PerHour),
            (1, now.producesResource2, now.resource2PerHour, last.resource2PerHour),
        ];
        var shown = numbers.Where(static number => number.Next > 0).ToList();
        for (var i = 0; i < Lines; i++)
        {
            var line = section.Bind<Transform>($"Line{i + 1}");
            line.SceneObject.SetActive(i < shown.Count);
            if (i >= shown.Count)
                continue;
            var (label, resource, from, to) = shown[i];
            line.Bind<Image>("Icon").Sprite = IconOf(resource);
            line.Bind<Text>("Label").Content = TextOf(labels?.ElementAtOrDefault(label));
            line.Bind<Text>("Now").Content = NumHelper.ToNumberString(from);
            line.Bind<Text>("Gain").Content = next == null ? "" : $"+{NumHelper.ToNumberString(to - from)}";
        }
        var text = section.Bind<Transform>("Text_Other");
        text.SceneObject.SetActive(shown.Count == 0);
        text.GetComponent<Text>()!.Content = TextOf(kind?.moreDesc.FirstOrDefault());
    }

    public static Sprite? IconOf(int resource) =>
        ConfGameResource.Get(resource) is { } row ? AssetManager.Instance.LoadSpriteItem(IconType.Token, row.resIcon) : null;
}
