namespace Hot_Project;

/// <summary>The filled part of a bar. It grows with its anchors, so that its round end stays round.</summary>
static class HudBar
{
    public static void SetShare(Transform fill, double share)
    {
        // Both ends would still show.
        fill.SceneObject.SetActive(share > 0);
        fill.AnchorMax = new((float)Math.Clamp(share, 0, 1), 1);
    }
}
