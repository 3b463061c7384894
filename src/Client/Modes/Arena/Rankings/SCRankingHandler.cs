/*
 * Hands an arriving SCGainRanking to RankModel, which stores it and notifies listeners.
 */
using Orvex.Net;

public class SCRankingHandler : MessageHandler
{
    public override void Register() => Bind<SCGainRanking>(OnSCGainRanking);

    public void OnSCGainRanking(object message) => RankModel.Instance.SCGainRanking((SCGainRanking)message);
}
