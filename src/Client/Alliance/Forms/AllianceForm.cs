/// <summary>What is filled in to found an alliance and to change it. Its style is "alliance-form".</summary>
public class AllianceForm : Component
{
    public CountedInput nameInput = null!;
    public CountedInput descInput = null!;
    public AllianceBanner preview = null!;
    public BannerPicker cloths = null!;
    public BannerPicker symbols = null!;
    public ChoiceStepper type = null!;
    public ChoiceStepper trophies = null!;
    public ChoiceStepper language = null!;
    public Image flag = null!;

    /// <summary>
    /// The type, trophies and language as they stand after the last step, along with the settings
    /// that this form doesn't show. Name, description and banner stay in their own inputs until
    /// Read gathers them.
    /// </summary>
    AllianceSettings stepped = new();

    static AllianceModel Model => AllianceModel.Instance;

    /// <summary>
    /// Each read builds a new array from the table. The table needs at least one row, since an
    /// unknown language falls back to index 0.
    /// </summary>
    static ConfAllianceLanguage[] Languages => [.. ConfAllianceLanguage.array];

    /// <summary>A language that isn't in the table counts as the first.</summary>
    int LanguageIndex => Math.Max(0, Model.GetAllianceLanguageIndex(stepped.LanguageId));

    public AllianceType Type => stepped.Type;

    /// <summary>
    /// Comes before Read, which returns these settings with the player's changes laid over them.
    /// </summary>
    public void Fill(AllianceSettings settings)
    {
        nameInput.Begin(settings.Name, Model.AllianceNameMaxLength);
        descInput.Begin(settings.Desc, Model.AllianceDescMaxLength);
        cloths.Begin(Model.AllianceIconBgList, CommonUtil.AllianceCloth, Model.GetAllianceIconBgIndex(settings.IconBgId));
        symbols.Begin(Model.AllianceIconList, CommonUtil.AllianceSymbol, Model.GetAllianceIconIndex(settings.IconId));
        Show(settings);
    }

    /// <summary>What the player has chosen. Null when the name is too short, which they are told.</summary>
    public AllianceSettings? Read()
    {
        // Spaces around the name don't count towards its least length.
        if (ValidateInput.GetLength(nameInput.Written.Trim()) < Model.AllianceNameMinLength)
        {
            AllianceNotificationModel.Tell(TextOf("alliance_name_erroe_desc_001"));
            return null;
        }
        // Whatever isn't named here is kept from the settings given to Fill or from the steppers.
        // The language is taken from the table, so an unknown one comes back as the first row's.
        return stepped with
        {
            Name = nameInput.Written,
            Desc = descInput.Written,
            IconBgId = cloths.ChosenId,
            IconId = symbols.ChosenId,
            LanguageId = Languages[LanguageIndex].sn,
        };
    }

    protected override void OnCreate()
    {
        cloths.Changed = cloth => CommonUtil.ShowOrHide(preview.cloth, cloth);
        symbols.Changed = symbol => CommonUtil.ShowOrHide(preview.symbol, symbol);
        // There are two types to swap between, so the direction of the step doesn't matter.
        type.Stepped = _ => Show(stepped with { Type = stepped.NeedsRequest ? AllianceType.Open : AllianceType.InviteOnly });
        trophies.Stepped = way => Show(stepped with { RequiredTrophies = StepTrophies(stepped.RequiredTrophies, way) });
        // The length is added because a remainder of a negative number is negative in C#. With 5
        // languages, a step down from 0 gives (0 - 1 + 5) % 5 = 4, and a step up from 4 gives 10 %
        // 5 = 0.
        language.Stepped = way =>
            Show(stepped with { LanguageId = Languages[(LanguageIndex + way + Languages.Length) % Languages.Length].sn });
    }

    /// <summary>One step up (1) or down (-1); beyond one end comes the other.</summary>
    static int StepTrophies(int trophies, int way)
    {
        // With steps of 100 and a range of 0 to 1000, 950 goes up to 1050, which is past the end,
        // and so becomes 0.
        var next = trophies + way * Model.RequiredUnitTrophies;
        return next < Model.RequiredMinTrophies ? Model.RequiredMaxTrophies
            : next > Model.RequiredMaxTrophies ? Model.RequiredMinTrophies
            : next;
    }

    /// <summary>
    /// Every step ends here, with a changed copy of the settings. It leaves the inputs and pickers
    /// alone, so what the player has typed survives.
    /// </summary>
    void Show(AllianceSettings settings)
    {
        // Must come first, as LanguageIndex below reads the stored settings and not the parameter.
        stepped = settings;
        type.value.Content = AllianceModel.GetAllianceTypeString(settings.Type);
        trophies.value.Content = $"{settings.RequiredTrophies}";
        language.value.SetI18N(Languages[LanguageIndex].language);
        flag.SetSprite(IconType.CountryIcon, Languages[LanguageIndex].flag);
    }
}
