namespace Hot_Project;

/// <summary>The column "type" of the steps' table.</summary>
enum StepKind
{
    Dialog = 1,
    Text = 2,
    Pointer = 3,
    Await = 4,
    Build = 5,
    Move = 6,
    Turn = 7,
    Fight = 8,
    Naming = 9,
    Completion = 10,
}

enum StepState
{
    Running,
    Over,

    /// <summary>What it waits for doesn't come.</summary>
    Lost,
}
