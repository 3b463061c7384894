/// <summary>A shape around its object's pivot, in the object's units.</summary>
public sealed class PolygonArea : Component
{
    public Vector2[] Points = [];

    public bool Contains(Vector2 point)
    {
        var isInside = false;
        // Starting k at the last point closes the shape; without points the answer is false.
        for (var (i, k) = (0, Points.Length - 1); i < Points.Length; k = i++)
        {
            var to = Points[i];
            var from = Points[k];
            // Flips for each edge crossed to the point's right; level edges fail the first test,
            // so nothing divides by zero.
            if (to.Y > point.Y != from.Y > point.Y && point.X < (from.X - to.X) * (point.Y - to.Y) / (from.Y - to.Y) + to.X)
                isInside = !isInside;
        }
        return isInside;
    }
}
