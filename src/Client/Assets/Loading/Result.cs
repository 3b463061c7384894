/// <summary>Success, or an error with its text.</summary>
public class Result
{
    public static readonly Result Success = new();

    readonly bool isError;
    readonly string errorText = "";

    /// <summary>
    /// Leaves isError false, which means success.
    /// </summary>
    public Result() { }

    public Result(string error)
    {
        // The flag alone decides: an error with an empty text is still an error.
        isError = true;
        errorText = error;
    }

    public bool IsError => isError;

    public bool IsSuccess => !isError;

    public string ErrorText => errorText;

    public static Result Error(string text) => new(text);

    /// <summary>
    /// Success gives "true" rather than its empty text.
    /// </summary>
    public override string ToString() => isError ? errorText : "true";
}
