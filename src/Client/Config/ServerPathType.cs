/// <summary>The kind of servers a package was built for.</summary>
public enum ServerPathType
{
    Trunk = 1,
    Test = 2,
    TestIn = 3,
    JPTest = 4,
}
