/// <summary>A pool of scratch sets.</summary>
public class HashSetPool<T> : ContainerPool<HashSet<T>, T> { }
