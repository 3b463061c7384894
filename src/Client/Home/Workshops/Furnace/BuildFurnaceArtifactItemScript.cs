/// <summary>The card of an artifact that has just been made. It stands for its kind, so it has no marks of teams.</summary>
public class BuildFurnaceArtifactItemScript : Component
{
    public static void AddTo(Transform list) =>
        ArtifactItem1Script.GetArtifactItem2(list).SceneObject.AddComponent<BuildFurnaceArtifactItemScript>();

    public void SetData(ArtifactData artifact) => GetComponent<ArtifactItem1Script>()!.SetData(artifact, isShowTeam: false);
}
