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

    AllianceSettings stepped = new();

    static ConfAllianceLanguage[] Languages => [.. ConfAllianceLanguage.array];

    /// <summary>A language that isn't in the table counts as the first.</summary>
    int LanguageIndex => Math.Max(0, Array.FindIndex(Languages, row => row.sn == stepped.LanguageId));

    public void Fill(AllianceSettings settings)
    {
        nameInput.Begin(settings.Name, AllianceLimits.NameLength.Max);
        descInput.Begin(settings.Desc, AllianceLimits.DescLength);
        cloths.Begin(settings.IconBgId);
        symbols.Begin(settings.IconId);
        Show(settings);
    }

    /// <summary>What the player has chosen. Null when the name is too short, which he is told.</summary>
    public AllianceSettings? Read()
    {
        if (ValidateInput.GetLength(nameInput.Written.Trim()) < AllianceLimits.NameLength.Min)
        {
            AllianceNotificationModel.Tell(TextOf("alliance_name_erroe_desc_001"));
            return null;
        }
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
        cloths.Changed = symbols.Changed = () => preview.Show(cloths.ChosenId, symbols.ChosenId);
        type.Stepped = _ => Show(stepped with { Type = stepped.NeedsRequest ? AllianceType.Open : AllianceType.InviteOnly });
        trophies.Stepped = way => Show(stepped with { RequiredTrophies = AllianceLimits.StepTrophies(stepped.RequiredTrophies, way) });
        language.Stepped = way =>
            Show(stepped with { LanguageId = Languages[(LanguageIndex + way + Languages.Length) % Languages.Length].sn });
    }

    void Show(AllianceSettings settings)
    {
        stepped = settings;
        type.value.Content = AllianceModel.GetAllianceTypeString(settings.Type);
        trophies.value.Content = $"{settings.RequiredTrophies}";
        language.value.SetI18N(Languages[LanguageIndex].language);
        flag.SetSprite(IconType.CountryIcon, Languages[LanguageIndex].flag);
    }
}
