public static class Line
{
    /// <summary>
    /// Where the line through p1 and p2 crosses the one through p3 and p4, seen from above (x and z); the height is that of the first line.
    /// False with a zero point for parallel ones.
    /// </summary>
    public static bool GetCrossPointY(Vector3 p1, Vector3 p2, Vector3 p3, Vector3 p4, out Vector3 point)
    {
        point = Vector3.Zero;
        var first = p1 - p2;
        var second = p4 - p3;
        var denominator = first.Z * second.X - first.X * second.Z;
        if (denominator == 0)
            return false;
        var t = (second.X * (p4.Z - p2.Z) - (p4.X - p2.X) * second.Z) / denominator;
        point = p2 + first * t;
        return true;
    }
}
