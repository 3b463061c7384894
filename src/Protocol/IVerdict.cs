namespace msg;

/// <summary>An answer that only tells whether a request was granted and, if not, why.</summary>
public interface IVerdict
{
    bool result { set; }
    int errorCode { set; }
}

public partial class SCCreateLeague : IVerdict;

public partial class SCCanRequest : IVerdict;

public partial class SCLeagueRequest : IVerdict;

public partial class SCLeagueLeave : IVerdict;

public partial class SCLeagueRequestAccept : IVerdict;

public partial class SCLeagueRequestReject : IVerdict;

public partial class SCLeagueKick : IVerdict;

public partial class SCLeagueChangeRank : IVerdict;

public partial class SCLeagueDismiss : IVerdict;

public partial class SCLeagueChangeSetting : IVerdict;

public partial class SCLeagueChangeLabel : IVerdict;
