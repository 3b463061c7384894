/// <summary>How far a load has come.</summary>
public enum LoadState
{
    /// <summary>Failed, or not begun.</summary>
    e_invalid = -1,

    /// <summary>Its files are still on the content server.</summary>
    e_downLoading = 0,

    /// <summary>Waits for one of the places of loads that run at once.</summary>
    e_waiting = 1,
    e_loading = 2,
    e_loaded = 3,
}
