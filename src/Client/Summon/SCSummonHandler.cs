/*
 * Passes the server's summoning messages on to the SummonModel singleton, which holds the state
 * and opens the windows; nothing is kept here.
 */
using Orvex.Net;

/// <summary>Hands the messages of summoning to its model.</summary>
public class SCSummonHandler : MessageHandler
{
    public override void Register()
    {
        // Each handler casts to the type it is bound to here, so the two must change together.
        Bind<SCSummonInfo>(OnSCSummonInfo);
        Bind<SCSummonHero>(OnSCSummonHero);
        Bind<SCSummonOpenSignBox>(OnSCSummonOpenSignBox);
    }

    public void OnSCSummonInfo(object message) => SummonModel.Instance.InitSummonInfo((SCSummonInfo)message);

    public void OnSCSummonHero(object message) => SummonModel.Instance.InitSCSummonHero((SCSummonHero)message);

    public void OnSCSummonOpenSignBox(object message) => SummonModel.Instance.InitSCSummonOpenSignBox((SCSummonOpenSignBox)message);
}
