/// <summary>A line through points of the world.</summary>
public class LineDrawer : LineStrip
{
    readonly List<Vector3> m_vertices = [];

    public bool Active
    {
        get => Enabled;
        set => Enabled = value;
    }

    /// <summary>
    /// Copies the points, so the caller may change its list afterwards without moving the line.
    /// </summary>
    public void SetVertices(List<Vector3> vertices)
    {
        m_vertices.Clear();
        m_vertices.AddRange(vertices);
    }

    public void SetColor(Color color) => Color = EndColor = color;

    public void Clear() => m_vertices.Clear();

    protected override void OnLateUpdate()
    {
        // Rebuilt in each late update, so the line stays at its world points when its own
        // transform moves. The local depth is dropped.
        Points.Clear();
        foreach (var vertex in m_vertices)
        {
            var local = Transform.ToLocal(vertex);
            Points.Add(new(local.X, local.Y));
        }
    }
}
