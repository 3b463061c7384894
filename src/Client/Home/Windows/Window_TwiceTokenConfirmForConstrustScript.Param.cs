public partial class Window_TwiceTokenConfirmForConstrustScript
{
    public struct Param
    {
        /// <summary>The resource that is missing.</summary>
        public int ConfGameResourceSn;
        public int NeedGemNum;

        /// <summary>Pays.</summary>
        public Action? ac;

        /// <summary>All that is needed of the resource, not only what is missing.</summary>
        public int NeedTokenNum;

        /// <summary>Runs when the player comes back from buying gems.</summary>
        public Action? ac2;
    }
}
