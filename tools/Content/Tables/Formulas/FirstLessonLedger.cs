/*
 * Replays the first tutorial step by step and writes, for each step, a GuidePlayerData row with
 * everything the player owns after it. Fill hands the FirstLesson rows in table order to one Books
 * object, whose balances, buildings and heroes carry over from step to step, so the order of the
 * rows matters. Within a step, buildings and heroes change first, then rewards are booked, then
 * the balances are checked and written. Prices come partly from the hero tables that HeroGrowth
 * fills, so those rows must exist by then.
 */
namespace Kettlehelm.Content.Tables.Formulas;

/// <summary>
/// What the player owns at each step of the first tutorial. Its plan says what happens; prices and rewards come from their own tables,
/// so that the tutorial never shows one price and books another.
/// </summary>
public sealed class FirstLessonLedger : IFormula
{
    public void Fill(TableSet tables)
    {
        var books = new Books(tables);
        foreach (var happened in tables["FirstLesson"].Rows)
            books.Add(happened);
    }

    sealed class Books(TableSet tables)
    {
        const int Gems = 1;
        const int Food = 2;
        const int Iron = 3;
        const int Recruits = 4;
        const int Experience = 5;
        const int Farm = 6;
        const int FirstHeroes = 3;
        const int Pim = 1101;
        const int LessonAreas = 3;
        const int Unchanged = -1;

        /// <summary>
        /// Indexed by the resource numbers above, so slot 0 stands for none of them and is not
        /// written out.
        /// </summary>
        readonly int[] amounts = new int[Experience + 1];
        /// <summary>
        /// A building's position plus one is both its instance number and the number that an
        /// upgrade step names, so the list must only grow at its end.
        /// </summary>
        readonly List<Building> buildings = [];
        readonly List<int> heroes = [];
        /// <summary>
        /// Pairs in one flat list: a hero's instance number, then its place.
        /// </summary>
        readonly List<int> places = [];
        int[] eaten = [];
        int levelled;
        int ascended;
        bool isEquipped;
        bool isGift;

        sealed class Building(Row row, int plot)
        {
            public Row Row { get; set; } = row;

            public int Plot => plot;

            /// <summary>
            /// Set once from the first row: 0 for a building that produces, -1 for others. An
            /// upgrade swaps Row but keeps Stored and Plot.
            /// </summary>
            public int Stored { get; set; } = row.Int("resource1PerHour") > 0 ? 0 : Unchanged;
        }

        /// <summary>
        /// The step from rank 1 for a hero with the star and element of hero 1101. HeroGrowth makes
        /// these rows; for star 3 it asks for 1500 food and four cogs.
        /// </summary>
        Row Ascension =>
            tables["HeroUpgrade"]
                .Rows.First(row =>
                    row.Int("title") == 1
                    && row.Int("star") == Find("Hero", Pim).Int("star")
                    && row.Int("relation") == Find("Hero", Pim).Int("relation")
                );

        public void Add(Row happened)
        {
            // This sets balances instead of adding to them, so a start on a later step replaces
            // what was there.
            happened.Ints("start").CopyTo(amounts, Gems);
            // What no step shows is given to the player unasked.
            isGift = tables["GuideClient"].Find(happened.Key) == null;
            FollowHome(happened);
            FollowHeroes(happened);
            if (happened.Int("won") is > 0 and var level)
                Earn(Find("LevelInfo", level).Int("dropID"));
            if (happened.Int("mission") is > 0 and var mission)
                Earn(Find("Task", mission).Int("dropID"));
            // Checked after the rewards, so a step may spend what it earns: 100 food, a price of
            // 150 and a reward of 80 leave 30 and pass.
            if (amounts.Any(amount => amount < 0))
                throw happened.Wrong("the player can't pay for this");
            Write(tables["GuidePlayerData"].Add(happened.Key, happened), happened.Int("won"));
        }

        void FollowHome(Row happened)
        {
            foreach (var (row, plot) in happened.Ints("stands").Zip(happened.Ints("plot")))
                buildings.Add(new(Find("Building", row), plot));
            // The site's row is paid for and replaced by its next level at once, so what stands on
            // the plot is already grown.
            if (happened.Int("build") is > 0 and var site)
                buildings.Add(new(Grow(Find("Building", site)), happened.Ints("plot")[0]));
            if (happened.Int("upgrade") is > 0 and var id)
                buildings[id - 1].Row = Grow(buildings[id - 1].Row);

            // Every step needs a farm, as First throws without one; it may come from this step's
            // own stands or build.
            var farm = buildings.First(building => building.Row.Int("buildingClass") == Farm);
            // The harvest is added before collecting, so a step that has both empties the farm of
            // it too.
            farm.Stored += happened.Int("harvest");
            if (happened["collect"] is true)
            {
                amounts[Food] += farm.Stored;
                farm.Stored = 0;
            }
            if (happened.Int("train") is > 0 and var lesson)
                Pay(
                    Find("TrainningFormula", lesson),
                    ("produce1Resource", "produce1ResourceNum"),
                    ("produce2Resource", "produce2ResourceNum")
                );
            if (happened.Int("craft") is > 0 and var recipe)
                Pay(Find("CraftFormula", recipe), ("produceResource", "produceResourceNum"), ("produceResource2", "produceResourceNum2"));
        }

        void FollowHeroes(Row happened)
        {
            if (happened.Int("hero") is > 0 and var hero)
                heroes.Add(hero);
            // Heroes are placed in the order they were received. Three instance numbers are taken
            // by the first heroes, so the first placed is 3 + 0 / 2 + 1 = 4 and the next, with two
            // entries in the list, is 5.
            if (happened.Int("place") is > 0 and var place)
                places.AddRange([FirstHeroes + places.Count / 2 + 1, place]);
            if (happened.Int("levelUp") > 0)
            {
                levelled = happened.Int("levelUp");
                eaten = happened.Ints("eaten");
                // The key is rank 1, level 1 of the hero's star, such as 31001 for star 3, where
                // HeroGrowth sets cardFood to 33; eating two heroes then costs 66. This food is
                // taken in gift steps too, since it doesn't go through Pay.
                amounts[Food] -= eaten.Length * Find("HeroUpLevel", Find("Hero", Pim).Int("star") * 10_000 + 1001).Int("cardFood");
            }
            isEquipped |= happened["given"] is true;
            if (happened.Int("ascend") > 0)
            {
                ascended = happened.Int("ascend");
                amounts[Food] -= Ascension.Int("upgradeFood");
            }
        }

        void Write(Row row, int won)
        {
            row["getBuildingConfId"] = buildings.Select(building => building.Row.Key).ToArray();
            row["getBuildingGrid"] = buildings.Select(building => building.Plot).ToArray();
            row["getBuildingInstanceId"] = Enumerable.Range(1, buildings.Count).ToArray();
            row["getBuildingLevel"] = buildings.Select(building => building.Row.Int("level")).ToArray();
            row["getBuildingResource"] = buildings.Select(building => building.Stored).ToArray();
            row["showQipao"] = 1;
            row["passZombieArea"] = LessonAreas;
            row["missionId"] = won;
            row["getHero"] = heroes.ToArray();
            row["heroCodeId"] = Enumerable.Range(FirstHeroes + 1, heroes.Count).ToArray();
            row["heroGroup"] = places.ToArray();
            // What was eaten, levelled and ascended is kept, so later steps repeat it in their
            // rows.
            row["heroDeleteId"] = eaten;
            row["heroLevelUp"] = levelled;
            row["heroLevelUpNum"] = levelled > 0 ? Ascension.Int("upgradeLevel") : 0;
            row["heroAdvance"] = ascended;
            row["heroAdvanceNum"] = ascended > 0 ? 2 : 0;
            row["getResType"] = new[] { Gems, Food, Iron, Recruits, Experience };
            // Only the servers give a new level.
            row["getResNumber"] = (int[])[.. amounts[Gems..Experience], Math.Min(amounts[Experience], Find("Human", 1).Int("exp"))];
            if (!isEquipped)
                return;
            row["getItemId"] = Ascension["material"];
            // The player holds exactly what the ascension costs, and nothing of it once that has
            // happened.
            row["getItemNum"] = Ascension.Ints("costNum").Select(count => ascended > 0 ? 0 : count).ToArray();
        }

        Row Grow(Row building)
        {
            // The price stands in the row of the present level, so it is paid before moving on to
            // the next one.
            Pay(building, ("upgradeResource", "upgradeCost"));
            return Find("Building", building.Int("nextLevelSn"));
        }

        void Pay(Row priced, params (string Resource, string Amount)[] columns)
        {
            if (isGift)
                return;
            // The priced row names its resource by number, which is the index of the balance.
            foreach (var (resource, amount) in columns)
                amounts[priced.Int(resource)] -= priced.Int(amount);
        }

        /// <summary>The tutorial's result windows show the most that a drop can give.</summary>
        void Earn(int key)
        {
            var drop = Find("Drops", key);
            amounts[Gems] += drop.Int("gemMax");
            amounts[Food] += drop.Int("foodMax");
            amounts[Iron] += drop.Int("ironMax");
            amounts[Recruits] += drop.Int("farmerMax");
            amounts[Experience] += drop.Int("exp");
        }

        /// <summary>
        /// A missing row is reported against the FirstLesson table, whose plan asked for it.
        /// </summary>
        Row Find(string table, int key) =>
            tables[table].Find(key) ?? throw new SourceException(tables["FirstLesson"].File, 0, $"the first lesson needs {table} {key}");
    }
}
