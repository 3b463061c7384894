/// <summary>How far the start of the game has come; the value is the percentage at which the start bar stands.</summary>
public enum InitializeState : byte
{
    None = 60,
    SDKInitSucceed = 65,
    StartUpdateRes = 70,
    StartUpdateExcelData = 80,
    UpdateComplete = 95,
    GetNoticeComplete = 96,
    SDKLoginSucceed = 97,
    LobbyLoginSucceed = 100,
}
