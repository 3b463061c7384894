/// <summary>
/// What the player is told of a request about an alliance, be it a failure or a success. <see cref="AllianceNotificationModel"/> has
/// the words.
/// </summary>
public enum AllianceError
{
    None,
    CreateError1, // the player has an alliance already
    CreateError2, // a forbidden word in the name
    CreateError3, // the name is taken
    CreateError4, // a forbidden word in the description
    CreateError5, // a forbidden word in the notice
    CreateError6, // the feature is closed
    JoinError1, // a forbidden word in the letter
    TitanError1, // no titan is there
    TitanError2, // another titan has come
    TitanError3, // no energy for the hunt
    TitanError4, // no longer one of its hunters
    Error1, // the alliance is gone
    Error2, // the alliance is full
    Error3, // too few trophies
    Error4, // has written to it already
    Error5, // it takes no more letters
    Error6, // is no member
    Error7, // has a rank that may not do that
    Error8, // a member was sent away
    Error9, // promoted
    Error10, // demoted
    Error11, // the leader was recalled
    Error12, // that member is gone
    Error13, // the rank has no place left
    Error14, // the lead was handed over
    Error15, // a letter was accepted
    Error16, // its writer can't be taken in
    Error17, // a letter was declined
    Error18, // its writer has another alliance by now
    Error19, // the letter is gone
    Error20, // the lead can't be handed over
    Error21, // has joined too recently for a recall
    Error22, // the leader has been recalled already
    Error23, // the leader isn't away
}
