namespace Kettlehelm.Journeys;

// Alliances.
public abstract partial class Journey
{
    /// <summary>Goes from the home base to the page of an alliance, for a player who has none.</summary>
    protected void FindAlliance(string name)
    {
        Tap("Button_Alliance");
        Type("InputField_Search", name[..4]);
        Tap("SearchButton");
        Tap(name);
    }

    /// <summary>Joins an open alliance, and stays in its camp.</summary>
    protected void JoinAlliance(string name)
    {
        FindAlliance(name);
        Tap("Join");
        Tap("OK");
    }

    protected void OpenMember(string name)
    {
        ScrollTo(name);
        Tap(name);
    }
}
