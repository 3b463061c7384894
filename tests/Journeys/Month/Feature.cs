/*
 * Lists what the diary ticks off. It goes through all values, so a new member counts as a
 * shortfall until the player gets to it. Kept diaries store the names: reordering does no harm,
 * but renaming makes older ones unreadable.
 */
using System.Text.Json.Serialization;

namespace Kettlehelm.Journeys;

/// <summary>What the month's player must get to use.</summary>
[JsonConverter(typeof(JsonStringEnumConverter<Feature>))]
enum Feature
{
    Tutorial,
    Campaign,
    HardLevels,
    Missions,
    SignIn,
    Summons,
    Training,
    Ascension,
    Forge,
    Events,
    FallingStars,
    Season,
    Arena,
    Revenge,
    Outposts,
    Land,
    Alliance,
    Titans,
    Pass,
    Troops,
    Talents,
    Errands,
    Trials,
    Champions,
    Tarot,
    LastChapterOfTasks,
    Race,
    Tower,
    War,
    Artifacts,
    ArtifactTraining,
    Furnace,
    Mines,
}
