public class HomeMonster(Transform stage, ConfPersonPath confPath) : HomePerson(stage, confPath)
{
    public void Clickmonster() => ClickPerson();
}
