public partial class Window_Talent
{
    public struct Param
    {
        /// <summary>
        /// Must be set, since initUI reads its ID straight away.
        /// </summary>
        public HeroData heroData;
    }
}
