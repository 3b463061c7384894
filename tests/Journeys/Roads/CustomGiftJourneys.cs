/*
 * Packs parcels from chosen items, one for free and one for money, and compares the result with
 * the player's purse and bag. Both journeys begin without gems, so the final counts come from what
 * is collected on the way.
 */
namespace Kettlehelm.Journeys;

public sealed class CustomGiftJourneys : Journey
{
    [Journey]
    public void The_free_parcel_comes_once_a_week_and_is_no_first_payment()
    {
        Start(Gm.Gems(0));
        OpenOffer("Ui_main_face_btn_custom");
        Tap("gift -- 4/GameButton_GO");
        Tap("Pack it");
        See("Choose something first.");
        Tap("Cell2");
        Tap("Cell3/GameButton_Tip");
        See("Blue heroes ascend with it.");
        Tap("Pack it");
        Tap("Free");
        CloseReward();
        See("Collected");
        Picture("collected");
        // The free parcel brings 10 gems and leaves totalPay at 0, so it doesn't count as a
        // payment.
        Assert.Equal((10, 0), Booked(player => (player.Human.diamond, player.Human.totalPay)));

        LetPass(hours: 7 * 24);
        SeeNo("Window_CustomGift");
        GoHome();
        OpenOffer("Ui_main_face_btn_custom");
        See("Free");
    }

    [Journey]
    public void A_parcel_is_bought_only_when_it_is_full_and_holds_what_was_chosen()
    {
        Start(Gm.Gems(0));
        OpenOffer("Ui_main_face_btn_custom");
        Tap("gift -- 2/1");
        Tap("Cell2");
        Tap("Pack it");
        // One of the two places is still empty, so packing must not lead to the price.
        SeeNo("$4.99");

        // What is cancelled is forgotten, and Choose leads to the place that is still empty.
        Tap("gift -- 2/1");
        Tap("Cell1");
        Tap("GameButton_Cancel");
        Tap("gift -- 2/GameButton_GO");
        See("Still empty");
        Tap("Cell4");
        Picture("both chosen");
        Tap("Pack it");
        // The packed choice has to survive the restart, because the price is tapped afterwards
        // without choosing again.
        Restart();

        OpenOffer("Ui_main_face_btn_custom");
        Tap("$4.99");
        PayAtCheckout();
        CloseReward();
        See("gift -- 3");
        Picture("the next stage");
        GoHome();
        Assert.Equal((550, 4, 1), (Gems, Owned(3004), Owned(7003)));
    }

    void CloseReward()
    {
        See("Window_SummonBoxGetReward");
        Wait(3);
        Back();
    }

    static int Owned(int item) => ItemModel.Instance.GetItemNumber(item);
}
