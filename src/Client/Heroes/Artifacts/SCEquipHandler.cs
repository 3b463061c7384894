/*
 * Connects five kinds of server message to ArtifactModel. Register binds each to a method here,
 * which casts the message and passes it on; the handler keeps no state of its own.
 */
using Orvex.Net;

/// <summary>Hands the server's artifact messages to <see cref="ArtifactModel"/>.</summary>
public class SCEquipHandler : MessageHandler
{
    public override void Register()
    {
        Bind<SCEquipmentInit>(OnSCEquipmentInit);
        Bind<SCEquipmentUpdate>(OnSCEquipmentUpdate);
        Bind<SCEquipmentLevelUp>(OnSCEquipmentLevelUp);
        Bind<SCEquipmentUpgrade>(OnSCEquipmentUpgrade);
        Bind<SCEquipmentLock>(OnSCEquipmentLock);
    }

    /// <summary>
    /// A message of another type becomes null in the cast, and the model then empties its store.
    /// </summary>
    public void OnSCEquipmentInit(object message) => ArtifactModel.Instance.OnSCEquipmentInit(message as SCEquipmentInit);

    /// <summary>
    /// Here null leaves the store as it is.
    /// </summary>
    public void OnSCEquipmentUpdate(object message) => ArtifactModel.Instance.OnSCEquipmentUpdate(message as SCEquipmentUpdate);

    /// <summary>
    /// Null counts as neither granted nor refused, so nobody is told.
    /// </summary>
    public void OnSCEquipmentLevelUp(object message) => ArtifactModel.Instance.OnSCEquipmentLevelUp(message as SCEquipmentLevelUp);

    public void OnSCEquipmentUpgrade(object message) => ArtifactModel.Instance.OnSCEquipmentUpgrade(message as SCEquipmentUpgrade);

    public void OnSCEquipmentLock(object message) => ArtifactModel.Instance.OnSCEquipmentLock(message as SCEquipmentLock);
}
