/*
 * Draws a chart of fighters or gear, with a column for each element and a name under each picture.
 * The argument picks a query that turns table rows into Members, each carrying its own way to draw
 * itself. Build groups them by element, fits the row height to the fullest column and calls Show
 * for each. FigureOf and IconOf make those drawing actions, so the layout needn't know whether it
 * places an animated figure or an icon.
 */
using Orvex.Engine;
using Orvex.UI;

namespace Kettlehelm.Gallery;

/// <summary>Everybody who fights: "Cast" shows the heroes, "Cast monsters" the monsters, "Cast gear" troops and artifacts.</summary>
sealed class Cast : GalleryScene
{
    /// <summary>
    /// Show takes the canvas, the middle x, the y of the feet and the height to fill.
    /// </summary>
    sealed record Member(string Name, int Star, int Element, Action<Transform, float, float, float> Show);

    readonly SourceFolder sources = GameContent.Sources!;

    public override void Build(Transform canvas)
    {
        if (!GameStage.Open(canvas))
            return;
        sources.Refresh();
        var members = Arguments switch
        {
            ["monsters", ..] => Monsters(),
            ["gear", ..] => Troops().Concat(Artifacts()),
            _ => Heroes(),
        };

        // A column an element.
        var columns = members.GroupBy(member => member.Element).ToList();
        // The fullest column sets the height for all: 19 members give 100 units a row, of which
        // the picture gets 64.
        var room = 1900f / columns.Max(column => column.Count());
        foreach (var column in columns)
        {
            foreach (var (row, member) in column.Index())
            {
                // Placed by the element's number and not by the order of the groups, so a missing
                // element leaves a gap. Element 1 is centred at 108, element 5 at 972.
                var x = (column.Key - 0.5f) * 216;
                var feet = ((row + 1) * room) - 26;
                member.Show(canvas, x, feet, room - 36);
                var name = Add<Text>(canvas, x, feet + 17, 210, 28);
                name.Content = $"{Translation.TextOf(member.Name)} {member.Star}";
                name.FontSize = 19;
                name.BestFit = true;
            }
        }
    }

    IEnumerable<Member> Heroes() =>
        ConfHero.array.Where(hero => !hero.IsExpCard).Select(hero => new Member(hero.name, hero.star, hero.relation, FigureOf(hero.model)));

    /// <summary>
    /// Several rows can share a name; DistinctBy keeps the first of them.
    /// </summary>
    IEnumerable<Member> Monsters() =>
        ConfMonster
            .array.Where(monster => monster.sn % 100 == 0)
            .DistinctBy(monster => monster.name)
            .Select(monster => new Member(monster.name, monster.star, monster.relation, FigureOf(monster.model)));

    IEnumerable<Member> Troops() =>
        ConfTroops.array.Select(troop => new Member(troop.name, troop.star, troop.relation, IconOf("troopsicon", troop.card)));

    IEnumerable<Member> Artifacts() =>
        ConfArtifacts.array.Select(thing => new Member(thing.name, thing.star, thing.relation, IconOf("artifacticon", thing.itemIcon)));

    /// <summary>
    /// The figure is looked up when the action runs, not when the Member is made.
    /// </summary>
    Action<Transform, float, float, float> FigureOf(string model) =>
        (canvas, x, feet, height) =>
        {
            var data = (FigureData)sources.Find($"{GameContent.AssetRoot}skeleton/{model}.figure", typeof(FigureData))!;
            var figure = Add<Figure>(canvas, x, feet, 0, 0);
            figure.Data = data;
            // Scales the figure to the row: a described height of 320 in a space of 64 gives 0.2.
            figure.Size = height / data.Description.Height;
            figure.Play("idle", looping: true);
        };

    /// <summary>
    /// Images are placed by their middle, so half the height is taken off to stand the icon on the
    /// feet line.
    /// </summary>
    Action<Transform, float, float, float> IconOf(string set, string icon) =>
        (canvas, x, feet, height) => Add<Image>(canvas, x, feet - (height / 2), height, height).Sprite = sources.FindAtlas(set)!.Find(icon);
}
