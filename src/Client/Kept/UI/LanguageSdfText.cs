/// <summary>The same component under the name that templates with outlined texts use.</summary>
public class LanguageSdfText : LanguageText;
