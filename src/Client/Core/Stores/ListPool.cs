/// <summary>A pool of scratch lists.</summary>
public class ListPool<T> : ContainerPool<List<T>, T> { }
