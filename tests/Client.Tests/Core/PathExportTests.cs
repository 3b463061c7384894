/*
 * Checks that a scene tree of numbered paths turns into tab-separated table rows on the clipboard.
 * The tree has to stand before the export component is added, because the naming errors are
 * already there once it is. After that each generator overwrites the clipboard, which is read
 * between the calls.
 */
using System.Numerics;
using Orvex.Engine;

public class PathExportTests : ClientTest
{
    [Fact]
    public void Paths_become_table_rows()
    {
        var root = new SceneObject("paths");
        var path = new SceneObject("Path_7", root.Transform).Transform;
        foreach (var (name, x) in new[] { ("A", 1.5f), ("Playstart", 2), ("off", 3), ("Playstart", 4) })
        {
            var point = new SceneObject(name, path);
            point.Transform.LocalPosition = new Vector3(x, -x, 0);
            point.SetActive(name != "off");
        }
        // Path_07 reads as id 7 just like Path_7, so it is reported as a duplicate.
        _ = new SceneObject("Path_07", root.Transform);
        _ = new SceneObject("meadow", root.Transform);
        var export = root.AddComponent<PersonPathExport>();
        Assert.Equal(["路径Id重复,id=7", "路径命名错误,name=meadow"], TakeErrors());

        export.GeneratePoint();
        // The inactive point gets no row and uses up no number: ids run on from 7 * 100, so the
        // second Playstart is 702.
        Assert.Equal("700\t1.5\t-1.5\t\r\n701\t2\t-2\t\r\n702\t4\t-4\t\r\n", Device.Clipboard.Text);
        export.GeneratePath();
        Assert.Equal("7\t2\t700,701,702\t\r\n", Device.Clipboard.Text);

        root.AddComponent<SoundLandExport>().GeneratePath();
        Assert.Equal(["没有数据."], TakeErrors());
    }
}
