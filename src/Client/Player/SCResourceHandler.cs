using Orvex.Net;

/// <summary>Hears how paying gems for missing resources went. What was bought arrives with the feature's own messages.</summary>
public class SCResourceHandler : MessageHandler
{
    public override void Register()
    {
        Bind<SCExchangeResourcesResult>(OnSCExchangeResourcesResult);
        Bind<SCFuncNeedResource>(OnSCFuncNeedResource);
    }

    public void OnSCExchangeResourcesResult(object message)
    {
        var result = (SCExchangeResourcesResult)message;
        if (result.success)
            return;
        LogHub.Error($"资源兑换和操作一步接口返回失败 funcType = {result.funcType}");
        Dialogs.Refused();
    }

    /// <summary>A patch may show it.</summary>
    public void OnSCFuncNeedResource(object message) { }
}
