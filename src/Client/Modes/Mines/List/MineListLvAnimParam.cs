/// <summary>How one level of the selector slides.</summary>
public sealed record MineListLvAnimParam(float AnimPlayTime = 0.05f, Ease AnimPlayEase = Ease.OutSine);
