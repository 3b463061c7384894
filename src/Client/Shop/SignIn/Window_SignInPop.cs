/*
 * Fills a login pop-up with the number of gifts already taken, a featured hero and a row of items,
 * the last two read from comma-separated constants through Numbers. Confirming opens the full
 * sign-in window and sets leadsOn, which makes MakesWayForPopUps false. initUI resets that flag.
 */
using System.Globalization;

/// <summary>Tells at login that a day's gift is waiting, and shows the best that the week holds.</summary>
public class Window_SignInPop : BoundWindow
{
    bool leadsOn;

    /// <summary>The next pop-up waits until the seven days have been looked at.</summary>
    protected override bool MakesWayForPopUps => !leadsOn;

    protected override void bindingData()
    {
        BindButton("bg1/btn_close", closeUI);
        BindButton("bg1/btn_confirm", () =>
        {
            // Set before the other window is shown, so that MakesWayForPopUps already answers
            // false when that one opens.
            leadsOn = true;
            WindowManager.ShowWindow(WindowType.Window_SignIn);
        });
    }

    protected override void initUI()
    {
        leadsOn = false;
        Bind<Text>("bg1/txt_stock").SetI18N("signIn7_17", SignInModel.Instance.GetGotDailyInfos()?.Count ?? 0);
        // The pattern wants exactly one number, so a constant with two leaves the hero out, as
        // does a number without a hero row.
        if (Numbers("SIGNIN7_HERO") is [var sn] && ConfHero.Get(sn) is { } hero)
        {
            Bind<AwardItemScript1>("bg1/MainItem").SetItemData(BonusType.Hero, sn, 1, 1, 1, false, -1);
            Bind<HeroDisplayHandle>("bg1/HeroPos").SetData(hero);
        }
        // Ids and counts are paired by position, and Zip stops at the shorter list: three ids with
        // two counts fill two cells.
        ShopRow.Fill<AwardItemScript1, (int Id, int Count)>(
            Bind<Transform>("bg1/Rect_Reward"),
            [.. Numbers("SIGNIN7_ITEM").Zip(Numbers("SIGNIN7_ITEMNUMBER"))],
            static (cell, item) => cell.SetItemData(BonusType.Item, item.Id, item.Count, 1, 1, false, -1)
        );
    }

    /// <summary>
    /// An unreadable part becomes 0 and keeps its place, so "3,x,5" gives 3, 0, 5 and later pairs
    /// stay aligned. A missing constant gives a single 0, not an empty array.
    /// </summary>
    static int[] Numbers(string constant) =>
        [
            .. (ConfConstants.Get(constant)?.value ?? "")
                .Split(',')
                .Select(static cell => int.TryParse(cell, CultureInfo.InvariantCulture, out var number) ? number : 0),
        ];
}
