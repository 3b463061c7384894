namespace Orvex.Net;

/// <summary>A class that handles a domain's server messages. <see cref="MessageManger"/> makes one object of each.</summary>
public interface IMessageHandler
{
    /// <summary>Binds the class's message ids.</summary>
    void Register();

    /// <summary>Unbinds them.</summary>
    void UnRigester();
}
